import { statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { refusalIn, type Refusal } from '../../domain/checkout/refusals';
import { t } from '../../i18n';
import { appNavigation, type Moves } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { reportFault } from '../../platform/failures';
import { clearCartData, clearCartIdentifiers } from '../../state/basket/cart';
import { refusalChanged } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { fetchUserInfo } from '../account';
import { showExpired } from '../basket/carts';
import { tellOfUntraceableOrders } from '../payments/requestedOrder';
import { reportRefusal } from './reports';

export const refusalText = ({ message, key = 'something_went_wrong' }: Refusal) => message || t(key);

/** For a bag that has changed since it was paid, and still costs the same. */
export const paidBagChangedText = () => `${t('bag_changed')}\n\n${t('payment_made')}`;

/** To be called when the cart no longer exists at the shop. */
export function forgetCart() {
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
}

/**
 * Whether a refusal means that the session has ended, for which there is another alert. A card service may respond with 401,
 * too. So the customer's record is requested: if that is refused with a 401 as well, the session has ended.
 */
const hasSessionEnded = async ({ about }: Refusal) =>
  about === 'session' &&
  !isGuestUser() &&
  fetchUserInfo().then(
    () => false,
    (failure) => statusOf(failure) === 401,
  );

/** Shows why the order was not placed, on the page where the shopper can do something about it. */
export async function showRefusal(refusal: Refusal, { navigate }: Moves = appNavigation.fromHere()) {
  const { about, key } = refusal;
  const message = refusalText(refusal);
  reportRefusal(refusal, message);
  if (about === 'basket') navigate('Basket');
  if (about === 'cart') forgetCart(); // The checkout closes when the bag is empty.
  if (key === 'basket_expired_text') showExpired();
  else if (key === 'order_look_for_email') void tellOfUntraceableOrders();
  else if (about === 'basket' || about === 'cart' || key === 'bag_changed') showAlert(message);
  else if (!(await hasSessionEnded(refusal))) store.dispatch(refusalChanged(refusal));
}

/** What a failed request means to the shopper. */
export function refusalOf(failure: unknown) {
  reportFault(failure);
  const response = failure instanceof HttpFailure ? failure.response : undefined;
  return refusalIn(response?.data, response?.status);
}
