import { loadOrRestart } from '../newVersion';
import { isAnyUnfinished } from '../payments/entries';

const load = () => loadOrRestart(() => import('./resume'));

/**
 * Continues an order or a payment that was interrupted when the app or the session was left. At the start of the app,
 * `showFrames` renders the payment pages that are opened again for this.
 */
export async function resumeOrder(showFrames?: () => Promise<void>) {
  if (!(await isAnyUnfinished())) return;
  await showFrames?.();
  await (await load()).resume();
}

/** Resolves with whether products may be added to the bag: a payment that may still be made would not fit the new total. */
export const mayBagGrow = async () => !(await isAnyUnfinished()) || (await load()).mayBagGrow();
