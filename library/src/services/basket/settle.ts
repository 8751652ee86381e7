import { pendingChanges } from './changes';
import { cartLoaded, reloadCart } from './load';
import { sendRemovals } from './removal';

/** Waits until the shop has answered all that the shopper has changed. */
export function changesAnswered() {
  sendRemovals();
  return pendingChanges();
}

/** Makes the shop's cart the one that the shopper sees. When that fails, the shopper has been told why. */
export async function settleBasket() {
  const outcomes = await changesAnswered();
  const isLoaded = (await cartLoaded()) || (await reloadCart());
  return isLoaded && outcomes.every(Boolean);
}
