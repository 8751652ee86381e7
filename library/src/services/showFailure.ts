import { messageOf, statusOf } from '../api/call';
import { HttpFailure } from '../api/http';
import { record, text } from '../domain/read';
import { events } from '../events';
import { t } from '../i18n';
import { reportFault } from '../platform/failures';
import { showToast } from '../platform/toast';
import { isGuestUser } from '../state/login';

const refusal = record({ message: text });

/** Some services send the status in the text only. The text's `parameters` aren't filled in for this: they may be amounts. */
const isUnauthorized = (failure: unknown) =>
  statusOf(failure) === 401 ||
  (failure instanceof HttpFailure && /\b401\b/.test(refusal(failure.response?.data)?.message ?? ''));

/** Shows why a request failed. An ended session has an alert of its own, which the whole app shares. */
export function showFailure(failure: unknown, show: (message: string) => void = showToast) {
  reportFault(failure);
  if (!isUnauthorized(failure)) return show(messageOf(failure) ?? t('something_went_wrong'));
  if (isGuestUser()) show(t('something_went_wrong'));
  else events.emit('unauthorized', {});
}
