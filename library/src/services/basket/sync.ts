import { areTotalsCurrent } from '../../domain/basket/totals';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { getCartItems, getCartTotal } from '../../state/basket/cart';
import { waitForPendingChanges } from './changes';
import { isCartCurrent } from './current';
import { waitForCartLoad, reloadCart } from './load';
import { sendRemoval } from './removal';

/** Sends the removal that could still be undone, and waits until the shop has answered all changes. */
export function sendPendingChanges() {
  sendRemoval();
  return waitForPendingChanges();
}

/**
 * Waits until the shop has all changes, and the app shows the shop's cart. Resolves with whether that succeeded; if not, the
 * shopper has been told why.
 */
export async function syncBasket() {
  const outcomes = await sendPendingChanges();
  const isLoaded = (await waitForCartLoad()) || (await reloadCart());
  return isLoaded && outcomes.every(Boolean);
}

/**
 * Whether the shopper sees the cart that would be ordered. If it was changed elsewhere, it is loaded and the shopper is
 * told.
 */
export async function confirmBasket() {
  if (!(await syncBasket())) return false;
  const [lines, totals] = [getCartItems(), getCartTotal()];
  if (await isCartCurrent().catch(orElse(false))) return true;
  if (!(await reloadCart())) return false;
  const current = getCartTotal();
  if (!current) return false; // The cart is empty or has expired, which the shopper sees after the load.
  if (areTotalsCurrent(lines, totals, current)) return true;
  showAlert(t('basket_changed'));
  return false;
}
