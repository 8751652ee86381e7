import { isClosed, messageOf, statusOf } from '../../api/call';
import { staffCard } from '../../api/environments';
import { staffCardOf } from '../../domain/basket/codes';
import { events } from '../../events';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { isGuestUser } from '../../state/login';

/** The shop sells no more of a product to this shopper. */
export const sayLimitReached = () =>
  showAlert(t('purchase_limit_cart'), t('purchase_limit_msg'), [{ text: t('ok') }], { cancelable: false });

const isRefusedSession = (failure: unknown) =>
  statusOf(failure) === 401 || /\b401\b/.test(messageOf(failure) ?? '');

/** Says why the basket is not as the shopper wanted it. */
export function sayRefused(failure: unknown) {
  if (!isGuestUser() && isRefusedSession(failure)) events.emit('unauthorized', {});
  else if (!isClosed(statusOf(failure))) showAlert(messageOf(failure) ?? t('something_went_wrong'));
}

export const isStaffCard = (code = '') => !!staffCardOf(code, staffCard.prefix);

/** The number of a staff card is nobody else's business. */
export const codeForReports = (code: string) => (isStaffCard(code) ? 'staff card' : code);
