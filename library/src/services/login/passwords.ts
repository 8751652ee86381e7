import { CHANGE_PASSWORD, forgotPasswordEmail, getLogin, RESET_PASSWORD } from '../../api/account';
import { statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { request } from '../../api/request';
import { flag, list, needed, or, record, text } from '../../domain/read';
import { i18n, t } from '../../i18n';
import {
  currentSession,
  getCustomerId,
  getSignInUserEmail,
  isGuestUser,
  LoginReducer,
  resetLinkSent,
  type Session,
} from '../../state/login';
import { store } from '../../state/store';
import { requestCustomer } from '../account';
import { forgetSession } from './keptSession';
import { signOut } from './signOut';

/** The token of a new session; undefined if e-mail address and password don't match. */
export const requestToken = (username: string, password: string) =>
  request(getLogin(), text, { question: { username, password } }).catch((failure) => {
    if (statusOf(failure) === 401) return undefined;
    throw failure;
  });

/**
 * After a new password the old session is invalid, also the one stored on the device for biometric sign-in. If somebody has
 * signed in since, their new session stays.
 */
async function endOldSession({ token }: Session) {
  if (currentSession().token !== token) return;
  if (!isGuestUser()) signOut({ byShopper: true });
  await forgetSession();
}

/** Requests an e-mail with a link that resets the password. False when there is no account with this address. */
export async function sendResetLink(email: string) {
  const answer = record({ success: needed(flag) });
  const body = { email };
  const { success } = await request(forgotPasswordEmail(i18n.locale), answer, {
    session: undefined,
    method: 'POST',
    body,
  });
  if (success) store.dispatch(resetLinkSent(email));
  return success;
}

const resetAnswer = record({ success: flag, errors: or(list(text), []), message: text });
const USED_BEFORE = 'Password has been reused too many times. Choose a different password.';

/**
 * Sets a new password with the link of an e-mail. The parts of the link are "reset", the customer's id, a time and a secret.
 * Returns the reason if the back end refuses the password.
 */
export async function resetPassword(link: string, new_password: string) {
  const [, user_id, timestamp, reset_token] = link.split('/');
  const body = { reset_token, timestamp, user_id, new_password };
  const before = currentSession();
  const answer = await request(RESET_PASSWORD(i18n.locale), resetAnswer, {
    session: undefined,
    method: 'POST',
    body,
    ifUnanswered: 'sendAgain',
  });
  if (answer.errors[0] === USED_BEFORE) return t('same_password');
  // The link works once. An attempt whose answer was lost may have used it: then the new password is valid already.
  const { resetEmail } = LoginReducer();
  if (answer.success || (resetEmail && (await requestToken(resetEmail, new_password))))
    return void (await endOldSession(before));
  return answer.message || t('something_went_wrong');
}

/**
 * Returns the reason if the back end refuses the new password, and fails with the status 400 if the current one is wrong. When
 * the answer is lost, a sign-in with the new password shows whether it was changed. The same after a 401: an earlier attempt,
 * whose answer was lost, may have ended the session.
 */
export async function changePassword(currentPassword: string, newPassword: string) {
  const email = getSignInUserEmail() ?? '';
  const session = currentSession();
  const signInWithNew = () => requestToken(email, newPassword);
  const isChanged = await request(CHANGE_PASSWORD(getCustomerId() ?? ''), (data) => !!data, {
    method: 'PUT',
    body: { currentPassword, newPassword },
    session,
    ifUnanswered: signInWithNew,
  }).catch(async (failure) => {
    if (statusOf(failure) !== 401) throw failure;
    if (await signInWithNew()) return true;
    await requestCustomer(session); // This fails if the session has ended. Otherwise the current password is wrong.
    throw new HttpFailure('The current password is wrong', { ...failure.response, status: 400 });
  });
  if (isChanged) return void (await endOldSession(session));
  return t('your_new_password_shouldnt_be_same_as_previous_password');
}
