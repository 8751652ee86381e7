import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { call } from '../../api/call';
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
import { earlierOrder } from './asked';
import { session } from './session';
import { rememberWay } from './settle';

const cart = always({ extension_attributes: always(assignments) });

/** How the cart was to reach the shopper when they last left it. */
export async function keptShipping() {
  const { data } = await call(GET_APPLIED_NEW_RULES(isGuestUser()), { token: session(), quiet: true });
  return shippingOf(cart(data));
}

/** The same, or how a customer's last order went when this cart is a new one. */
export async function formerShipping() {
  const earlier = isGuestUser() ? undefined : earlierOrder().catch(() => undefined);
  const kept = await keptShipping().catch(() => undefined);
  return kept?.method ? kept : (await earlier)?.shipping;
}

/**
 * Orders go as they went before. What waited in a store does so again, for the same person, as long as that store can
 * hand out what lies in the bag.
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
