import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { whileAskingPermission } from './permissionQuestion';

export type LocationStatus = 'granted' | 'denied' | 'not-determined';

/**
 * The shopper can limit the permission to an approximate location, which is too imprecise to find a street. On an iPhone
 * it is good enough to sort stores. On Android it counts as denied: Android asks for the exact one at the next request.
 */
function statusOf({ status, android, ios }: LocationPermissionResponse, forStreet: boolean): LocationStatus {
  if (status === 'undetermined') return 'not-determined';
  const isPrecise = android?.accuracy !== 'coarse' && !(forStreet && ios?.accuracy === 'reduced');
  return status === 'granted' && isPrecise ? 'granted' : 'denied';
}

/** The permission to use a location that is exact enough to find the shopper's street. */
export const locationStatus = async () => statusOf(await getForegroundPermissionsAsync(), true);
export const requestLocation = async (forStreet = false) =>
  statusOf(await whileAskingPermission(requestForegroundPermissionsAsync()), forStreet);

/** The maximum age in milliseconds of a known position. In a building, finding a new one can take long. */
const MAX_AGE = 180_000;
/** How exact a known position has to be, in metres. */
const PRECISION = 100;
const TIME_OUT = 15_000;
/** Milliseconds for the shopper to answer Android's question whether to switch the phone's location on. */
const QUESTION_TIME_OUT = 60_000;

const within = <Answer>(timeOut: number, answer: Promise<Answer>) =>
  Promise.race([
    answer,
    new Promise<never>((_, reject) =>
      setTimeout(reject, timeOut, new Error('No position was found in time')),
    ),
  ]);

async function newPosition() {
  await whileAskingPermission(within(QUESTION_TIME_OUT, enableNetworkProviderAsync()));
  return within(TIME_OUT, getCurrentPositionAsync({ accuracy: Accuracy.High }));
}

export async function currentPosition() {
  const last = await getLastKnownPositionAsync({ maxAge: MAX_AGE, requiredAccuracy: PRECISION });
  const { latitude, longitude } = (last ?? (await newPosition())).coords;
  return { latitude, longitude };
}
