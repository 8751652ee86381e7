import { notificationsAllowed } from '../../platform/notifications';
import { getPushStatus, SelectionReducer } from '../../state/selection';
import { store } from '../../state/store';
import { setMobilePushAcceptConsent, setMobilePushRejectConsent } from '../analytics/customerData';

/** Whether the phone shows the app's notifications. The customer-data service hears when that has changed. */
export async function followPushPermission() {
  const isAllowed = await notificationsAllowed();
  if (isAllowed !== SelectionReducer().pushEnable) {
    if (isAllowed) setMobilePushAcceptConsent();
    else setMobilePushRejectConsent();
    store.dispatch(getPushStatus(isAllowed));
  }
}
