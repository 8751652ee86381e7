import { storage } from '../../platform/storage';
import { REQUESTED_ORDER, UNFINISHED_PAYMENTS } from '../payments/entries';

/** For the start of the app, which may have been left in the middle of an order. */
export async function resumeOrder() {
  const isUnderWay = (await storage.get(REQUESTED_ORDER)) ?? (await storage.get(UNFINISHED_PAYMENTS));
  if (isUnderWay) await (await import('./resume')).resume();
}
