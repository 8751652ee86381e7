import { GUEST_CART_MERGE_AGGREGATOR } from '../../api/basket';
import { isRefusal, statusOf } from '../../api/call';
import { AGRREGATOR_CART_SECURE_CHECKOUT } from '../../api/checkout';
import { request, unlessMessage } from '../../api/request';
import { cartData } from '../../domain/basket/cart';
import { always } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { guestCartNumber, isCartExpired } from '../../services/basket/carts';
import { codeAnswered } from '../../services/basket/codes';
import { changesAnswered } from '../../services/basket/settle';
import {
  clearCartData,
  getCartItems,
  guestCartMerged,
  isAdding,
  isInGuestCart,
} from '../../state/basket/cart';
import type { Task } from '../../state/engine';
import { currentSession } from '../../state/login';
import { until } from '../../state/store';

const mergedCart = unlessMessage(always({ cart: cartData }));

/**
 * Merges what a shopper chose as a guest into their own cart and returns that cart, if the response holds it. A merge
 * that fails is tried again by the next load. Until then the customer has no bag that could be ordered, unless the shop has
 * refused the merge: it may do so for good.
 */
export async function mergeGuestCart(isForCheckout: boolean | undefined, { dispatch, signal }: Task) {
  const session = currentSession();
  // What the guest has changed or added before goes into their own cart first.
  await Promise.all([changesAnswered(), codeAnswered(), until(() => !isAdding())]);
  const endpoint = isForCheckout ? AGRREGATOR_CART_SECURE_CHECKOUT() : GUEST_CART_MERGE_AGGREGATOR();
  try {
    const body = { cart_id: await guestCartNumber() };
    const { cart } = await request(endpoint, mergedCart, {
      method: 'POST',
      body,
      session,
      signal,
      ifUnanswered: 'sendAgain',
    });
    dispatch(guestCartMerged());
    return cart;
  } catch (failure) {
    const status = statusOf(failure);
    if (isCartExpired(failure)) {
      dispatch(guestCartMerged()); // Merged by an earlier try whose response was lost.
    } else if (!status || status === 401 || !isRefusal(failure)) {
      throw failure;
    } else if (getCartItems().some(isInGuestCart)) {
      dispatch(clearCartData());
      showAlert(t('guest_bag_not_merged'));
    }
    return undefined;
  }
}
