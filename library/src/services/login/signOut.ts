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
 * Signs the shopper out. If they asked for it, biometric sign-in stays on. If the back end has ended the session, biometric
 * sign-in is switched off, and the stored session is deleted from the device.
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
  events.emit('sessionEnding', {});
  store.dispatch(doLogout());
  if (byShopper) {
    store.dispatch(isFaceIdEnable(login.isFaceIdEnable));
    store.dispatch(isBioMetricEnable(login.isBioMetricEnable));
    store.dispatch(isFingerPrintEnable(login.isFingerPrintEnable));
  }
  if (!hasBiometricSignIn()) void forgetSession();
  // A guest cart that could not be merged into the customer's is shown again.
  if (getGuestUserCartId()) store.dispatch(fetchCartData());
}
