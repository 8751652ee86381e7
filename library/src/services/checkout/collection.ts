import { fullNameOf } from '../../domain/account/customer';
import { canDeliverAll, COLLECTION } from '../../domain/checkout/shipping';
import { shippingOf, type Shipping } from '../../domain/orders/order';
import { nationalNumber } from '../../domain/phoneNumbers';
import { orElse } from '../../platform/failures';
import { withTimeOut } from '../../platform/timeOut';
import { getCartItems } from '../../state/basket/cart';
import { collectionRestored } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { store } from '../../state/store';
import { loadCustomerDetails } from '../../state/stores';
import { fetchCartAtShop } from '../basket/atShop';
import { findCollectionStore } from '../stores';
import { fetchEarlierOrder } from '../payments/requestedOrder';
import { rememberDeliveryMethod } from './sync';

/**
 * The delivery method and the address that the shop keeps with the cart. For a customer's new cart, those of their last order.
 */
export async function fetchFormerShipping() {
  const earlier = isGuestUser() ? undefined : fetchEarlierOrder().catch(orElse(undefined));
  const cart = await withTimeOut(fetchCartAtShop());
  const kept = cart && shippingOf(cart);
  return kept?.method ? { ...kept, isOfCart: true } : (await earlier)?.shipping;
}

/**
 * Chooses the delivery of the shopper's last visit or order. The method of home delivery that the cart keeps is preselected
 * only when its products can't be collected. After a collection the same store and the same person are chosen again, unless
 * the store lacks one of the products. Chooses nothing once `visit` has aborted: a later visit has choices of its own.
 */
export async function restoreDelivery(
  {
    method = '',
    address,
    extension_attributes: more,
    isOfCart = false,
  }: Partial<Shipping> & { isOfCart?: boolean } = {},
  visit?: AbortSignal,
) {
  if (visit?.aborted) return;
  const isCollected = method.includes(COLLECTION.method_code);
  const lines = getCartItems();
  const mayBeCollected = canDeliverAll(lines, 'click_and_collect');
  rememberDeliveryMethod(isCollected || (isOfCart && mayBeCollected) ? '' : method);
  if (!mayBeCollected) return;
  if (!canDeliverAll(lines, 'home_delivery')) store.dispatch(collectionRestored());
  const storeData =
    isCollected && address && (await withTimeOut(findCollectionStore(more?.store_code ?? '')));
  if (!storeData || visit?.aborted) return;
  const { email = '', telephone } = address;
  const mobileNo = nationalNumber(getMarketConfig()?.countryCode ?? '', telephone);
  store.dispatch(collectionRestored());
  store.dispatch(loadCustomerDetails({ fullName: fullNameOf(address), email, mobileNo, storeData }));
}
