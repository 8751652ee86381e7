import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { callCart } from '../../api/request';
import { fullNameOf } from '../../domain/account/customer';
import { canAllGo, COLLECTION } from '../../domain/checkout/shipping';
import { assignments, shippingOf, type Shipping } from '../../domain/orders/order';
import { nationalNumber } from '../../domain/phoneNumbers';
import { always } from '../../domain/read';
import { getCartItems } from '../../state/basket/cart';
import { collectingChosen } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { findCollectionStore } from '../stores';
import { earlierOrder } from './requestedOrder';
import { rememberWay } from './settle';

const cart = always({ extension_attributes: always(assignments) });

/** The delivery method and the address that the shop keeps with the cart. */
export const keptShipping = () =>
  callCart(
    () => GET_APPLIED_NEW_RULES(true),
    () => GET_APPLIED_NEW_RULES(false),
    cart,
    { quiet: true },
  ).then(shippingOf);

/** The same; for a new cart of a customer those of their last order. */
export async function formerShipping() {
  const earlier = isGuestUser() ? undefined : earlierOrder().catch(() => undefined);
  const kept = await keptShipping().catch(() => undefined);
  return kept?.method ? kept : (await earlier)?.shipping;
}

/**
 * Chooses the delivery of the shopper's last visit or order. An order that was collected is collected in the same store
 * again, by the same person, unless the store lacks one of the products.
 */
export async function restoreDelivery({
  method = '',
  address,
  extension_attributes: more,
}: Partial<Shipping> = {}) {
  const isCollected = method.includes(COLLECTION.method_code);
  rememberWay(isCollected ? '' : method);
  const lines = getCartItems();
  if (!canAllGo(lines, 'click_and_collect')) return;
  if (!canAllGo(lines, 'home_delivery')) store.dispatch(collectingChosen(true));
  const storeData = isCollected && address && (await findCollectionStore(more?.store_code ?? ''));
  if (!storeData) return;
  const { email = '', telephone } = address;
  const mobileNo = nationalNumber(getMarketConfig()?.countryCode ?? '', telephone);
  store.dispatch(collectingChosen(true));
  store.dispatch(loadCustomerDetails({ fullName: fullNameOf(address), email, mobileNo, storeData }));
}
