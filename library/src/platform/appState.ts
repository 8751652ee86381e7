import { AppState } from 'react-native';

export type Presence = 'active' | 'background';

/** Tells whenever the app comes to the front or leaves it, be it only behind a question of the system. */
export function onAppState(listener: (state: Presence) => void) {
  const subscription = AppState.addEventListener('change', (state) =>
    listener(state === 'active' ? 'active' : 'background'),
  );
  return () => subscription.remove();
}

/** Calls back when the app leaves the front, but not when something of the system only covers it. */
export function onAppLeft(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') listener();
  });
  return () => subscription.remove();
}
