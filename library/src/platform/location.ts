import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { answered } from './permissionQuestion';

export type LocationStatus = 'granted' | 'denied' | 'not-determined';

/**
 * Phones can grant an approximate location only, which is too imprecise to find a street. An iPhone's is good enough to sort
 * stores; Android asks for the exact one again.
 */
function statusOf({ status, android, ios }: LocationPermissionResponse, forStreet: boolean): LocationStatus {
  if (status === 'undetermined') return 'not-determined';
  const isPrecise = android?.accuracy !== 'coarse' && !(forStreet && ios?.accuracy === 'reduced');
  return status === 'granted' && isPrecise ? 'granted' : 'denied';
}

/** Whether the phone may look for the street in which the shopper is. */
export const locationStatus = async () => statusOf(await getForegroundPermissionsAsync(), true);
export const requestLocation = async (forStreet = false) =>
  statusOf(await answered(requestForegroundPermissionsAsync()), forStreet);

/** In a building, a new position can take long. One that the phone has found this many milliseconds ago will do. */
const MAX_AGE = 180_000;
/** Metres. */
const PRECISION = 100;
const PATIENCE = 15_000;

const newPosition = () =>
  Promise.race([
    getCurrentPositionAsync({ accuracy: Accuracy.High }),
    new Promise<never>((_, reject) =>
      setTimeout(reject, PATIENCE, new Error('No position was found in time')),
    ),
  ]);

export async function currentPosition() {
  const last = await getLastKnownPositionAsync({ maxAge: MAX_AGE, requiredAccuracy: PRECISION });
  const { latitude, longitude } = (last ?? (await newPosition())).coords;
  return { latitude, longitude };
}
