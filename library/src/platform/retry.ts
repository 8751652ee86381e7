import { onNetwork } from './network';

/** Calls the listener each time the phone is online again. */
export function onReconnect(listener: () => void) {
  let wasOnline = true;
  return onNetwork((isOnline) => {
    if (isOnline && !wasOnline) listener();
    wasOnline = isOnline;
  });
}

const waiting = new Set<() => void>();
let stopFollowing: (() => void) | undefined;

/** Retries everything that has failed. Called when the shopper refreshes a page. */
export function retryFailed() {
  const all = [...waiting];
  waiting.clear();
  for (const again of all) again();
}

/**
 * Calls the function once, when the phone is online again or the shopper refreshes the page. Returns a
 * function that cancels it.
 */
export function onRetry(again: () => void) {
  stopFollowing ??= onReconnect(retryFailed);
  waiting.add(again);
  return () => void waiting.delete(again);
}
