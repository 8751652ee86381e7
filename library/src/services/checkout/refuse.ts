import { HttpFailure } from '../../api/http';
import { refusalIn, type Refusal } from '../../domain/checkout/refusals';
import { t } from '../../i18n';
import { appNavigation, type Moves } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { report } from '../../platform/failures';
import { clearCartData, clearCartIdentifiers } from '../../state/basket/cart';
import { refused } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { store } from '../../state/store';
import { fetchUserInfo } from '../account';
import { reportRefusal } from './reports';

export const refusalText = ({ message, key = 'something_went_wrong' }: Refusal) => message || t(key);

/** Nothing is left to order. */
export function forgetCart() {
  store.dispatch(clearCartData());
  store.dispatch(clearCartIdentifiers());
}

/** Tells the shopper why the order does not go on, where they can do something about it. */
export function tell(refusal: Refusal, { navigate }: Moves = appNavigation.fromHere()) {
  const { about } = refusal;
  reportRefusal(refusal, refusalText(refusal));
  if (about === 'basket') navigate('Basket');
  if (about === 'cart') forgetCart(); // The page leaves by itself when there is nothing to order.
  if (about === 'basket' || about === 'cart') return showAlert(refusalText(refusal));
  // A card service may say so, too: the shopper's own record tells whether the session has ended.
  if (about === 'session' && !isGuestUser()) fetchUserInfo().catch(() => undefined);
  store.dispatch(refused(refusal));
}

/** What a failed call means to the shopper. */
export function refusalOf(failure: unknown) {
  if (!(failure instanceof HttpFailure)) report(failure);
  const response = failure instanceof HttpFailure ? failure.response : undefined;
  return refusalIn(response?.data, response?.status);
}
