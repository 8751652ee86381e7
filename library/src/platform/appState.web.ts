import type { Presence } from './appState';

const listeners = new Set<(state: Presence) => void>();

export function onAppState(listener: (state: Presence) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Called when the page is hidden or shown, and when a dialog of the simulated phone covers the app. */
export function changeAppState(state: Presence) {
  for (const listener of [...listeners]) listener(state);
}

globalThis.document?.addEventListener('visibilitychange', () =>
  changeAppState(document.hidden ? 'background' : 'active'),
);
// Not every browser reports a page as hidden when it is closed.
globalThis.addEventListener?.('pagehide', () => changeAppState('background'));

export const onAppLeft = (listener: () => void) =>
  onAppState((state) => {
    if (state === 'background') listener();
  });

/** Browsers go on with the requests of a hidden page. */
export const followAbsence = () => async () => false;

/** Only phones have to wait. */
export const whenInFront = async () => {};
