import type { LocationStatus } from './location';

const locate = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: 15_000 }),
  );

export async function locationStatus(): Promise<LocationStatus> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return state === 'prompt' ? 'not-determined' : state;
}

/** Browsers ask for the permission when the position is first requested. */
export async function requestLocation(): Promise<LocationStatus> {
  if ((await locationStatus()) === 'not-determined') await locate().catch(() => undefined);
  return locationStatus();
}

export async function currentPosition() {
  const { latitude, longitude } = (await locate()).coords;
  return { latitude, longitude };
}
