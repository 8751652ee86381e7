import { isAnyUnfinished } from '../payments/entries';

/**
 * Goes on with what was interrupted when the app or the session was left. `showFrames` draws the payment pages that are
 * opened for it.
 */
export async function resumeOrder(showFrames?: () => Promise<void>) {
  if (!(await isAnyUnfinished())) return;
  await showFrames?.();
  await (await import('./resume')).resume({ isStart: !!showFrames });
}

/** Resolves with whether other products may come into the bag: what may still be paid would no longer fit. */
export const mayBagGrow = async () => !(await isAnyUnfinished()) || (await import('./resume')).mayBagGrow();
