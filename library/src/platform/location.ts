import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export type LocationStatus = 'granted' | 'denied' | 'not-determined';

/** An Android phone may grant a rough place only, which is too rough to find a street. */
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
