import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export type LocationStatus = 'granted' | 'denied' | 'not-determined';

/** Android phones can grant an approximate location only, which is too imprecise to find a street. */
const statusOf = ({ status, android }: LocationPermissionResponse): LocationStatus => {
  if (status === 'undetermined') return 'not-determined';
  return status === 'granted' && android?.accuracy !== 'coarse' ? 'granted' : 'denied';
};

export const locationStatus = async () => statusOf(await getForegroundPermissionsAsync());
export const requestLocation = async () => statusOf(await requestForegroundPermissionsAsync());

export async function currentPosition() {
  const { latitude, longitude } = (await getCurrentPositionAsync({ accuracy: Accuracy.High })).coords;
  return { latitude, longitude };
}
