import { areNotificationsAllowed } from '../../platform/notifications';
import { getPushStatus, SelectionReducer } from '../../state/selection';
import { store } from '../../state/store';
import { setMobilePushAcceptConsent, setMobilePushRejectConsent } from '../analytics/customerData';

/** Returns whether notifications are allowed, and reports a change to the customer-data service. */
export async function checkPushPermission() {
  const isAllowed = await areNotificationsAllowed();
  if (isAllowed !== SelectionReducer().pushEnable) {
    if (isAllowed) setMobilePushAcceptConsent();
    else setMobilePushRejectConsent();
    store.dispatch(getPushStatus(isAllowed));
  }
  return isAllowed;
}
