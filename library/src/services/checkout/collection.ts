import { GET_APPLIED_NEW_RULES } from '../../api/basket';
import { call } from '../../api/call';
import { customerAddress, fullNameOf } from '../../domain/account/customer';
import { canAllGo, COLLECTION } from '../../domain/checkout/shipping';
import { nationalNumber } from '../../domain/phoneNumbers';
import { list, needed, record, text } from '../../domain/read';
import { getCartItems } from '../../state/basket';
import { collectingChosen } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { findCollectionStores } from '../stores';
import { session } from './session';

const shipping = record({
  method: needed(text),
  address: customerAddress,
  extension_attributes: record({ store_code: text }),
});
const cart = record({
  extension_attributes: record({ shipping_assignments: list(record({ shipping })) }),
});

/** How the cart was to reach the shopper when they last left it. */
export async function keptShipping() {
  const { data } = await call(GET_APPLIED_NEW_RULES(isGuestUser()), { token: session(), quiet: true });
  return cart(data)?.extension_attributes?.shipping_assignments?.[0]?.shipping;
}

/** An order that was to wait in a store still is, as long as that can hand out what lies in the bag. */
export async function restoreCollection(kept: Awaited<ReturnType<typeof keptShipping>>) {
  const lines = getCartItems();
  if (!canAllGo(lines, 'click_and_collect')) return;
  if (!canAllGo(lines, 'home_delivery')) store.dispatch(collectingChosen(true));
  const { method, address, extension_attributes: more } = kept ?? {};
  const market = getMarketConfig();
  if (!method?.includes(COLLECTION.method_code) || !address || !market) return;
  const stores = await findCollectionStores(market.addressMap);
  const storeData = stores?.find(({ store_code }) => store_code === more?.store_code);
  if (!storeData) return;
  const { email = '', telephone } = address;
  const mobileNo = nationalNumber(market.countryCode, telephone);
  store.dispatch(collectingChosen(true));
  store.dispatch(loadCustomerDetails({ fullName: fullNameOf(address), email, mobileNo, storeData }));
}
