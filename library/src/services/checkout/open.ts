import { getCustomer } from '../../state/account';
import { fetchCartData } from '../../state/basket/cart';
import { checkoutOpened, orderEnded } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { settleBasket } from '../basket/settle';
import { fetchUserInfo } from '../account';
import { forgetEarlierOrder } from './requestedOrder';
import { formerShipping, restoreDelivery } from './collection';
import { reportOpening } from './reports';

const tellOfOpening = () => void reportOpening().catch(() => undefined);

/** Learns what the page needs before it can be used: what lies in the bag, and who buys it. */
export async function openCheckout() {
  await orderEnded(); // The shopper has left the page with an order on its way.
  store.dispatch(checkoutOpened());
  forgetEarlierOrder();
  const isSettled = settleBasket();
  const former = formerShipping();
  if (!isGuestUser()) {
    const customer = fetchUserInfo();
    // A known shopper need not wait for their own addresses.
    if (getCustomer().id) customer.catch(() => undefined);
    else await customer;
  }
  if (!(await isSettled)) return undefined;
  // Without its store the order is brought, as the page then says.
  await restoreDelivery(await former).catch(() => undefined);
  tellOfOpening();
  return true;
}

/** Learns what lies in the bag after the shopper has looked at something else, and tells whether it could. */
export async function renewCheckout() {
  store.dispatch(fetchCartData());
  const isLoaded = await settleBasket();
  if (isLoaded) tellOfOpening();
  return isLoaded;
}
