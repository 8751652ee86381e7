import { messageOf, statusOf } from '../api/call';
import { events } from '../events';
import { t } from '../i18n';
import { reportFault } from '../platform/failures';
import { showToast } from '../platform/toast';
import { isGuestUser } from '../state/login';

/** Some services send the status in the text only. */
const isUnauthorized = (failure: unknown) =>
  statusOf(failure) === 401 || /\b401\b/.test(messageOf(failure) ?? '');

/** Shows why a request failed. An ended session has an alert of its own, which the whole app shares. */
export function showFailure(failure: unknown, show: (message: string) => void = showToast) {
  reportFault(failure);
  if (!isUnauthorized(failure)) return show(messageOf(failure) ?? t('something_went_wrong'));
  if (isGuestUser()) show(t('something_went_wrong'));
  else events.emit('unauthorized', {});
}
