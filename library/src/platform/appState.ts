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
