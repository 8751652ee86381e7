import { events } from '../../events';
import { analytics } from '../../platform/sdk/analytics';
import {
  isBioMetricEnable,
  isFaceIdEnable,
  isFingerPrintEnable,
  hasBiometricSignIn,
  LoginReducer,
} from '../../state/login';
import { fetchCartData, getGuestUserCartId } from '../../state/basket/cart';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { forgetSession } from './keptSession';

/**
 * Makes the shopper a guest. One who has asked for it can come back by fingerprint or face, if that is
 * switched on; when the shop has ended the session, nothing of it stays on the phone.
 */
export function signOut({ byShopper = false } = {}) {
  const login = LoginReducer();
  analytics.setUserId(' ');
  analytics.setUserProperties({
    total_purchases: ' ',
    coupons_used: ' ',
    customer_type: ' ',
    user_type: 'Guest',
  });
  events.emit('basketIsLeft', {});
  store.dispatch(doLogout());
  if (byShopper) {
    store.dispatch(isFaceIdEnable(login.isFaceIdEnable));
    store.dispatch(isBioMetricEnable(login.isBioMetricEnable));
    store.dispatch(isFingerPrintEnable(login.isFingerPrintEnable));
  }
  if (!hasBiometricSignIn()) void forgetSession();
  // What could not be put into the customer's cart is the guest's again.
  if (getGuestUserCartId()) store.dispatch(fetchCartData());
}
