import { CHANGE_PASSWORD, forgotPasswordEmail, RESET_PASSWORD } from '../../api/account';
import { call } from '../../api/call';
import { flag, list, record, text } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { getUserToken, isGuestUser, LoginReducer } from '../../state/login';
import { forgetSession } from './keptSession';
import { signOut } from './signOut';

/** An old password opens nothing any more, the session that the phone has kept for touch or face included. */
async function startAnew() {
  if (!isGuestUser()) signOut({ byShopper: true });
  await forgetSession();
}

const outcome = record({ success: flag, errors: list(text), message: text });

/** Has the shop send a link by e-mail; false when it knows nobody with this address. */
export async function sendResetLink(email: string) {
  const { data } = await call(forgotPasswordEmail(i18n.locale), { method: 'POST', body: { email } });
  return outcome(data)?.success === true;
}

const USED_BEFORE = 'Password has been reused too many times. Choose a different password.';

/**
 * Sets a new password by the link of an e-mail: "reset", the customer, a time and a secret. Ends with what the shop has
 * against it.
 */
export async function resetPassword(link: string, new_password: string) {
  const [, user_id, timestamp, reset_token] = link.split('/');
  const body = { reset_token, timestamp, user_id, new_password };
  const { data } = await call(RESET_PASSWORD(i18n.locale), { method: 'POST', body });
  const { success, errors = [], message } = outcome(data) ?? {};
  if (success) return void (await startAnew());
  return errors[0] === USED_BEFORE ? t('same_password') : message || t('something_went_wrong');
}

/** Ends with what the shop has against the new password. */
export async function changePassword(currentPassword: string, newPassword: string) {
  const address = CHANGE_PASSWORD(LoginReducer().logedInUserData.id ?? '');
  const body = { currentPassword, newPassword };
  const { data } = await call(address, { method: 'PUT', body, token: getUserToken() });
  if (data) return void (await startAnew());
  return t('your_new_password_shouldnt_be_same_as_previous_password');
}
