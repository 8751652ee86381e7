import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { CustomerRecord } from '../../domain/account/customer';
import type { Navigation } from '../../navigation';
import { IS_IOS } from '../../platform/device';
import { orElse, report } from '../../platform/failures';
import { analytics } from '../../platform/sdk/analytics';
import { personalisation } from '../../platform/sdk/personalisation';
import { protectedStorage } from '../../platform/protectedStorage';
import { loadUserInfo } from '../../state/account';
import { hasReviews } from '../../state/app';
import { fetchCartData } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { startWishListSync } from '../../state/favourites';
import {
  currentSession,
  fromAppointment,
  fromCheckout,
  hasBiometricSignIn,
  isGuestUser,
  LoginReducer,
  loginSuccess,
  sessionOf,
} from '../../state/login';
import { wantReview } from '../../state/reviews/posts';
import { store } from '../../state/store';
import { AnalyticsTracker } from '../analytics/tracker';
import { resumeOrder } from '../checkout/resumeAtStart';
import { isAnyUnfinished } from '../payments/entries';
import { offerBiometrics } from './biometricSignIn';
import { requestCustomer } from '../account';
import { identify, loginEvent, marketProperties } from '../analytics/customerData';
import { keepSession, switchOffBiometrics } from './keptSession';
import { loadOrRestart } from '../newVersion';
import { loadReviewedProducts } from '../reviews/myReviews';
import { signOut } from './signOut';

// The last steps of every sign-in

/** Where the shopper came from. All sign-in pages pass it on. */
export interface Origin {
  /** 'Checkout', 'Appointment' or a page of the account. */
  from?: string;
  /** The product that the shopper wants to review. */
  redirectData?: { from?: string; sku?: string };
}

export interface SignInResult {
  userToken: string;
  /** Undefined for a session stored on the device. */
  way?: 'Email' | 'Facebook' | 'Google' | 'Apple';
  /** Of an Apple account. */
  userIdentifier?: string;
  /** The page, as the customer-data service knows it. */
  page?: 'Sign In' | 'Register';
}

/** The personalisation service identifies customers by the hash of their e-mail address. */
export function reportIdentity(event: 'Login' | 'Signup', email: string, more: Record<string, string>) {
  const hashedEmail = bytesToHex(sha256(utf8ToBytes(email)));
  personalisation.trackEvent(event, { dyType: `${event.toLowerCase()}-v1`, hashedEmail, ...more });
}

async function reportSignIn(customer: CustomerRecord, { way = 'Email', page = 'Sign In' }: SignInResult) {
  AnalyticsTracker.trackLogin('Login', way, 'Login');
  analytics.setUserProperties({ user_id: `${customer.id}`, user_type: 'Logged in' });
  analytics.setUserId(`${customer.id}`);
  reportIdentity('Login', customer.email, { cuidType: '' });
  const { language, currency: local_currency, country } = marketProperties();
  // The customer-data service assigns events to the customer identified last.
  await identify(customer).catch(orElse(undefined));
  loginEvent({
    category: 'Login',
    login_type: way === 'Email' ? 'credential' : way.toLowerCase(),
    screen_name: way === 'Apple' ? 'Sign In' : page,
    language,
    local_currency,
    country,
    // Sign-ins by e-mail and with Apple report no platform.
    ...((way === 'Facebook' || way === 'Google') && { platform: IS_IOS ? 'ios' : 'android' }),
  });
}

/** Navigates back to where the shopper came from. */
export function leaveSignIn({ from, redirectData }: Origin, navigation: Navigation) {
  if (redirectData?.from === 'ProductDetailsPage') {
    const { sku } = redirectData;
    store.dispatch(wantReview(sku));
    navigation.navigate('ProductDetailsPage', { sku });
  } else if (from === 'Checkout') {
    navigation.popToTop();
    navigation.navigate('SinglePageCheckout');
  } else {
    navigation.navigate('Myaccount');
  }
  void resumeOrder().catch(report);
}

/**
 * Stores the session on the device. Biometric sign-in stays on if this customer switched it on, and the device still has
 * their last session: a change of the password deletes it. Otherwise the customer is asked whether to switch it on.
 */
async function storeSession(userToken: string, customerId: number) {
  const isOwn = hasBiometricSignIn() && LoginReducer().biometricCustomer === customerId;
  const staysOn = isOwn && !!(await protectedStorage.get('userToken'));
  if (!staysOn) switchOffBiometrics();
  await keepSession(userToken);
  if (!staysOn) await offerBiometrics();
}

let newest = new AbortController();

/** Begins a sign-in and aborts the one before: its shopper has left it, and may have handed the phone to somebody else. */
export function beginSignIn() {
  newest.abort();
  newest = new AbortController();
  return newest;
}

/**
 * Signs in the customer whose session this is, and merges the guest's bag and favourites into theirs. Changes nothing if
 * the customer's record can't be loaded, or `attempt` has been aborted by then. While an appointment is booked the bag is
 * merged later, when it is next loaded. Resolves to whether the customer is signed in.
 */
export async function completeSignIn(signInResult: SignInResult, from: Origin['from'], attempt: AbortSignal) {
  const { userToken, way, userIdentifier } = signInResult;
  const customer = await requestCustomer(sessionOf(userToken));
  const isSocialSignIn = way ? way !== 'Email' : LoginReducer().isSocialSignIn;
  const isPaying = (await isAnyUnfinished()) || getCheckout().isOrdering;
  const purchase = isPaying ? await loadOrRestart(() => import('../checkout/resume')) : undefined;
  if (attempt.aborted) return false;
  if (isGuestUser()) await purchase?.finishAsGuest().catch(report);
  if (attempt.aborted) return false;
  if (!isGuestUser()) signOut({ byShopper: true });
  const { id, email } = customer;
  store.dispatch(loginSuccess({ userToken, id, details: { email, userIdentifier }, isSocialSignIn }));
  store.dispatch(loadUserInfo({ data: customer }));
  const { signal } = currentSession();
  await purchase?.takeOver().catch(report);
  if (signal.aborted) return false;
  if (from !== 'Appointment') store.dispatch(fetchCartData({ isForCheckout: from === 'Checkout' }));
  store.dispatch(startWishListSync());
  void reportSignIn(customer, signInResult);
  if (hasReviews()) void loadReviewedProducts(id).catch(orElse(undefined));

  await storeSession(userToken, id).catch(report);
  store.dispatch(fromCheckout(false));
  store.dispatch(fromAppointment(false));
  return true;
}
