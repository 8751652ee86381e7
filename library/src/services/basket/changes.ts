import type { CartLineItem } from '../../domain/basket/cart';
import { isInGuestCart } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { perSession } from '../../state/session';
import { reloadCart } from './load';

/** Changes to the cart that the shop has not answered yet. Each resolves to whether it succeeded. */
const pending = perSession(() => new Set<Promise<boolean>>());

export const pendingChanges = () => Promise.all(pending());

/** Keeps a change until it has ended. */
export function keepChange(change: Promise<boolean>) {
  const changes = pending().add(change);
  void change.then(() => changes.delete(change));
}

/** The same for a change to a line, after which the cart is reloaded. */
export function trackChange(line: CartLineItem, change: Promise<boolean>) {
  keepChange(change);
  void change.then(() => {
    // After a sign-in the guest's cart is merged first, and loaded with that.
    if (isGuestUser() || !isInGuestCart(line)) void reloadCart();
  });
}
