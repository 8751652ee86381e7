import { AppState } from 'react-native';
import { isAskingPermission } from './permissionQuestion';

export type Presence = 'active' | 'background';

/** Calls the listener when the app becomes active or inactive, also when only a system dialog covers it. */
export function onAppState(listener: (state: Presence) => void) {
  const subscription = AppState.addEventListener('change', (state) =>
    listener(state === 'active' ? 'active' : 'background'),
  );
  return () => subscription.remove();
}

/** Resolves when the app is in front. */
export const whenInFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const stop = onAppState((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });

/**
 * Calls the listener when the app goes to the background, but not when a system dialog covers it. Android also reports
 * "background" while it asks for a permission: that is ignored.
 */
export function onAppLeft(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background' && !isAskingPermission()) listener();
  });
  return () => subscription.remove();
}

let absences = 0;
AppState.addEventListener('change', (state) => {
  if (state === 'background') absences += 1;
});

/**
 * Phones end the requests of an app that sleeps, and its time-outs have passed when it wakes. Returns a function that tells
 * whether the app has been in the background since, and waits until it is in front again.
 */
export function followAbsence() {
  const before = absences;
  return async () => {
    if (absences === before) return false;
    await whenInFront();
    return true;
  };
}
