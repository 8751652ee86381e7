import type { Presence } from './appState';

const listeners = new Set<(state: Presence) => void>();

export function onAppState(listener: (state: Presence) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The page was hidden or shown, or a question of the played phone covers the app. */
export function changeAppState(state: Presence) {
  for (const listener of [...listeners]) listener(state);
}

globalThis.document?.addEventListener('visibilitychange', () =>
  changeAppState(document.hidden ? 'background' : 'active'),
);
// Not every browser hides a page that it closes.
globalThis.addEventListener?.('pagehide', () => changeAppState('background'));

export const onAppLeft = (listener: () => void) =>
  onAppState((state) => {
    if (state === 'background') listener();
  });
