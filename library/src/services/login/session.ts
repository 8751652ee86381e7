import { isPastDay } from '../../domain/dates';
import type { RouteName } from '../../domain/routes';
import { events } from '../../events';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { protectedStorage } from '../../platform/protectedStorage';
import { storage } from '../../platform/storage';
import { isAnyUnconfirmed } from '../../platform/unconfirmed';
import { isGuestUser } from '../../state/login';
import { forgetSession, switchOffBiometrics } from './keptSession';
import { signOut } from './signOut';

const toAccount = () => appNavigation.navigate('Myaccount');
let toSignIn = toAccount;

/**
 * For a page with its own sign-in form: when the session has ended, `open` shows this form instead of the account page.
 * Returns a function that ends this.
 */
export function replaceSignInPage(open: () => void) {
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

let isAlertOpen = false;

/** Shows one alert, however often the app notices that the session has ended. */
function showSessionEnd(next: () => void) {
  if (isAlertOpen) return;
  isAlertOpen = true;
  const onPress = () => {
    isAlertOpen = false;
    next();
  };
  showAlert(t('session_timed_out'), t('session_please_login'), [{ text: t('session_ok'), onPress }], {
    cancelable: false,
  });
}

/** Asks a customer to sign in again after the back end has refused their session. Guests have no session. */
export function askToSignInAgain() {
  if (!isGuestUser()) showSessionEnd(() => events.emit('doLogoutV2', true));
}

/** The pages that a customer can't use after the session has ended. */
const CUSTOMER_PAGES: RouteName[] = [
  'AddAddress',
  'AddrerssBook',
  'BookAnAppoinment',
  'ChangeAddress',
  'ChangeCardsList',
  'ChangePassword',
  'KorDiscoverOrviMyOrviPage',
  'KorOrviMyOrviPage',
  'MyAppointments',
  'MyDetailsPage',
  'MyOrders',
  'MyOrdersDetails',
  'MyReviews',
  'PaymentCards',
];

/**
 * Ends a stored session after its expiry date, but not while the shopper orders or books: the payment sheet of an iPhone, too,
 * takes the app out of the front, which is when this is called. The shopper stays on the page, unless it needs an account.
 */
export async function endExpiredSession() {
  const [token, lastDay] = await Promise.all([protectedStorage.get('userToken'), storage.get('expiryDate')]);
  if (!token || !lastDay || !isPastDay(lastDay, new Date())) return;
  if (isAnyUnconfirmed()) return;
  if (isGuestUser()) {
    switchOffBiometrics();
    return void (await forgetSession());
  }
  signOut();
  showSessionEnd(() => {
    const page = appNavigation.pageInFront();
    if (page && CUSTOMER_PAGES.includes(page)) toSignIn();
  });
}
