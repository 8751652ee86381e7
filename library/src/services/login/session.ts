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

/** The shop has ended the session: the shopper may sign in anew. */
export function endSession() {
  signOut();
  appNavigation.navigate('Myaccount');
}

let isAsking = false;

/** The shop has refused a call. Only who is signed in has a session that can have ended, and is asked once. */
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

/** A session that is kept on the phone lasts until the day that was set when it began. */
export async function endExpiredSession() {
  const [token, lastDay] = await Promise.all([protectedStorage.get('userToken'), storage.get('expiryDate')]);
  if (!token || !lastDay || !isPastDay(lastDay, new Date())) return;
  if (!isGuestUser()) return endSession();
  switchOffBiometrics();
  await forgetSession();
}
