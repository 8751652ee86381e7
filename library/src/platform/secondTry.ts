import { onNetwork } from './network';

/** Calls back each time the phone has a network again. */
export function onReconnect(listener: () => void) {
  let wasOnline = true;
  return onNetwork((isOnline) => {
    if (isOnline && !wasOnline) listener();
    wasOnline = isOnline;
  });
}

const waiting = new Set<() => void>();
let stopFollowing: (() => void) | undefined;

/** Gives all that has failed a second try. Called when the shopper asks for a page anew. */
export function tryAgain() {
  const all = [...waiting];
  waiting.clear();
  for (const again of all) again();
}

/**
 * Calls back once, when what has failed is worth a second try: the network is back, or the shopper asks. Answers
 * the function that gives it up.
 */
export function onSecondTry(again: () => void) {
  stopFollowing ??= onReconnect(tryAgain);
  waiting.add(again);
  return () => void waiting.delete(again);
}
