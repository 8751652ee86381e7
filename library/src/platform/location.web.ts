import type { LocationStatus } from './location';

const locate = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: 15_000 }),
  );

/** Safari 15 and the browsers inside other apps, such as that of Instagram, have no `navigator.permissions`. */
export async function locationStatus(): Promise<LocationStatus> {
  const answer = await navigator.permissions?.query({ name: 'geolocation' });
  return !answer || answer.state === 'prompt' ? 'not-determined' : answer.state;
}

/**
 * Browsers ask for the permission when the position is first requested. Safari before version 26 goes on saying "prompt"
 * afterwards, so the answer to that request counts.
 */
export async function requestLocation(): Promise<LocationStatus> {
  const status = await locationStatus();
  if (status !== 'not-determined') return status;
  return locate().then(
    () => 'granted',
    ({ code, PERMISSION_DENIED }: GeolocationPositionError) =>
      code === PERMISSION_DENIED ? 'denied' : locationStatus(),
  );
}

export async function currentPosition() {
  const { latitude, longitude } = (await locate()).coords;
  return { latitude, longitude };
}
