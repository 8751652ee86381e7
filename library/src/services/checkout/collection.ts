import { fullNameOf } from '../../domain/account/customer';
import { canDeliverAll, COLLECTION } from '../../domain/checkout/shipping';
import { shippingOf, type Shipping } from '../../domain/orders/order';
import { nationalNumber } from '../../domain/phoneNumbers';
import { orElse } from '../../platform/failures';
import { withTimeOut } from '../../platform/timeOut';
import { getCartItems } from '../../state/basket/cart';
import { collectionRestored, getCheckout } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { fetchCartAtShop } from '../basket/atShop';
import { findCollectionStore } from '../stores';
import { fetchEarlierOrder } from '../payments/requestedOrder';
import { rememberDeliveryMethod } from './sync';

type FormerShipping = Partial<Shipping> & { isOfCart?: boolean };

/**
 * The delivery method and the address that the shop keeps with the cart. For a customer's new cart, those of their last order.
 * Undefined if the shop doesn't answer in time: nobody knows then whether the cart is new.
 */
export async function fetchFormerShipping(): Promise<FormerShipping | undefined> {
  const earlier = isGuestUser() ? undefined : fetchEarlierOrder().catch(orElse(undefined));
  const answer = await withTimeOut(fetchCartAtShop().then((cart) => ({ cart })));
  if (!answer) return undefined;
  const kept = answer.cart && shippingOf(answer.cart);
  return kept?.method ? { ...kept, isOfCart: true } : ((await earlier)?.shipping ?? {});
}

/**
 * Chooses the delivery of the shopper's last visit or order. The method of home delivery that the cart keeps is preselected
 * only when its products can't be collected. After a collection the same store and the same person are chosen again. If the
 * store lacks one of the products, or isn't found in time, the page asks for another one: the order must not go to the
 * shopper's home instead. Chooses nothing once `visit` has aborted: a later visit has choices of its own.
 */
export async function restoreDelivery(former: FormerShipping | undefined, visit?: AbortSignal) {
  if (visit?.aborted) return;
  const { method = '', address, extension_attributes: more, isOfCart = false } = former ?? {};
  // If the shop hasn't answered, the choice that the page showed last is kept.
  const wasCollected = former ? method.includes(COLLECTION.method_code) : getCheckout().isCollected;
  const lines = getCartItems();
  const mayBeCollected = canDeliverAll(lines, 'click_and_collect');
  rememberDeliveryMethod(wasCollected || (isOfCart && mayBeCollected) ? '' : method);
  const isCollected = mayBeCollected && (wasCollected || !canDeliverAll(lines, 'home_delivery'));
  store.dispatch(collectionRestored(isCollected));
  if (!mayBeCollected || !wasCollected || !address) return;
  const storeData = await withTimeOut(findCollectionStore(more?.store_code ?? ''));
  if (!storeData || visit?.aborted) return;
  const { email = '', telephone } = address;
  const mobileNo = nationalNumber(getMarketConfig()?.countryCode ?? '', telephone);
  store.dispatch(loadCustomerDetails({ fullName: fullNameOf(address), email, mobileNo, storeData }));
}
