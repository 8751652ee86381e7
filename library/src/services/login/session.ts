import { isPastDay } from '../../domain/dates';
import { events } from '../../events';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import { isGuestUser } from '../../state/login';
import { forgetSession, switchOffBiometrics } from './keptSession';
import { signOut } from './signOut';

const toAccount = () => appNavigation.navigate('Myaccount');
let toSignIn = toAccount;

/** While a page has a sign-in of its own, the end of the session opens that one. Returns a function that ends this. */
export function offerSignIn(open: () => void) {
  toSignIn = open;
  return () => {
    toSignIn = toAccount;
  };
}

/** Signs out after the back end has ended the session, and opens the sign-in. */
export function endSession() {
  signOut();
  toSignIn();
}

let isAsking = false;

/** Shows one alert for all requests that are refused because the session has ended. Guests have no session. */
export function askToSignInAgain() {
  if (isAsking || isGuestUser()) return;
  isAsking = true;
  const onPress = () => {
    isAsking = false;
    events.emit('doLogoutV2', true);
  };
  showAlert(t('session_timed_out'), t('session_please_login'), [{ text: t('session_ok'), onPress }], {
    cancelable: false,
  });
}

/** Ends a stored session after its expiry date. */
export async function endExpiredSession() {
  const [token, lastDay] = await Promise.all([protectedStorage.get('userToken'), storage.get('expiryDate')]);
  if (!token || !lastDay || !isPastDay(lastDay, new Date())) return;
  if (!isGuestUser()) return endSession();
  switchOffBiometrics();
  await forgetSession();
}
