import type { CartLineItem } from '../../domain/basket/cart';
import { isInGuestCart } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { perSession } from '../../state/session';
import { reloadCart } from './load';

/** Changes to the cart that the shop has not answered yet. Each resolves to whether it succeeded. */
const pending = perSession(() => new Set<Promise<boolean>>());

export const waitForPendingChanges = () => Promise.all(pending());

/** Makes `waitForPendingChanges` wait for this change. */
export function addPendingChange(change: Promise<boolean>) {
  const changes = pending().add(change);
  void change.then(() => changes.delete(change));
}

/** Makes `waitForPendingChanges` wait for this change to a line, and reloads the cart after it. */
export function addPendingLineChange(line: CartLineItem, change: Promise<boolean>) {
  addPendingChange(change);
  void change.then(() => {
    // If a guest has signed in meanwhile, their cart is being merged, and is loaded with that.
    if (isGuestUser() || !isInGuestCart(line)) void reloadCart();
  });
}
