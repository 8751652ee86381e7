import { storage } from '../../platform/storage';
import { ASKED_ORDER, UNFINISHED_PAYMENT } from '../payments/entries';

/** For the start of the app, which may have been left in the middle of an order. */
export async function resumeOrder() {
  const isUnderWay = (await storage.get(ASKED_ORDER)) ?? (await storage.get(UNFINISHED_PAYMENT));
  if (isUnderWay) await (await import('./resume')).resume();
}
