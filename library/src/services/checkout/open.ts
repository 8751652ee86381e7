import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { getCustomer } from '../../state/account';
import { fetchCartData } from '../../state/basket/cart';
import { checkoutOpened, checkoutReady, getCheckout, waitForOrder } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store, until } from '../../state/store';
import { syncBasket } from '../basket/sync';
import { fetchUserInfo } from '../account';
import { forgetEarlierOrder } from '../payments/requestedOrder';
import { fetchFormerShipping, restoreDelivery } from './collection';
import { visitSignal, waitForPointsRelease } from './points';
import { reportOpening } from './reports';
import { syncIfDeliverable } from './sync';

const reportCheckoutOpened = () => void reportOpening().catch(orElse(undefined));

/**
 * Loads what the page needs: the cart and the customer. Resolves with undefined when the cart could not be loaded, when a
 * change to it has failed, or when the shopper has left the page meanwhile.
 */
export async function openCheckout() {
  const visit = visitSignal();
  await waitForOrder(); // The shopper may have left the page while an order was being placed.
  await waitForPointsRelease();
  if (visit.aborted) return undefined;
  store.dispatch(checkoutOpened());
  forgetEarlierOrder();
  const isSynced = syncBasket();
  const former = fetchFormerShipping();
  if (!isGuestUser()) {
    const customer = fetchUserInfo();
    // Stored addresses are used until the new ones are loaded.
    if (getCustomer().id) customer.catch(orElse(undefined));
    else await customer;
  }
  if (!(await isSynced)) return undefined;
  await restoreDelivery(await former, visit);
  if (visit.aborted) return undefined;
  reportCheckoutOpened();
  return true;
}

/** Milliseconds that the page waits for its first delivery and payment methods. */
const TIME_OUT = 500;

/**
 * Opens the checkout, and requests the delivery and payment methods before the page is rendered. On a slow phone, rendering
 * takes longer than the requests, and each response would render the page again.
 */
export async function enterCheckout() {
  const isLoaded = await openCheckout();
  if (!isLoaded || !getCheckout().isOpen) return isLoaded;
  store.dispatch(checkoutReady());
  void syncIfDeliverable();
  const isAccepted = until(() => !!getCheckout().done.delivery || !getCheckout().isUpdating);
  await Promise.race([isAccepted, pause(TIME_OUT)]);
  return true;
}

/** Reloads the cart of an open checkout, for example when the shopper returns to it, and sends the steps again. */
export async function renewCheckout() {
  store.dispatch(fetchCartData());
  if (!(await syncBasket())) return;
  reportCheckoutOpened();
  await syncIfDeliverable(undefined, { isRenewal: true });
}
