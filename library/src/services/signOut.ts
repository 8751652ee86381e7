import { events } from '../events';
import { analytics } from '../platform/sdk/analytics';
import { protectedStorage } from '../platform/protectedStorage';
import {
  isBioMetricEnable,
  isFaceIdEnable,
  isFingerPrintEnable,
  isBioMetricEnabled,
  isFaceIdEnabled,
  LoginReducer,
} from '../state/login';
import { doLogout, store } from '../state/store';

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
  if (!isBioMetricEnabled() && !isFaceIdEnabled()) void protectedStorage.remove('userToken');
}
