import { register } from '../../api/account';
import { isRefusal } from '../../api/call';
import { headerParams } from '../../api/environments';
import { acceptUnlessStatusFalse, request } from '../../api/request';
import { needed, record, text } from '../../domain/read';
import { IS_IOS } from '../../platform/device';
import { orElse } from '../../platform/failures';
import { accountCreated, fromAppointment, fromCheckout, LoginReducer } from '../../state/login';
import { getStoreId } from '../../state/market';
import { store } from '../../state/store';
import { AnalyticsTracker } from '../analytics/tracker';
import { identify, registerEvent, marketProperties } from '../analytics/customerData';
import { hasAccount, isAccountActive } from './emailAddresses';
import { reportIdentity, type Origin } from './signIn';

/** The values of the registration form. */
export interface Registration {
  email: string;
  name: string;
  password: string;
  wantsOffers: boolean;
}

/** The customer-data service assigns events to the customer identified last, so the new customer is identified first. */
async function reportRegistration(customer: Parameters<typeof identify>[0], wantsOffers: boolean) {
  AnalyticsTracker.trackRegistration('Email', 'Register');
  AnalyticsTracker.trackButtonClicked('Register', 'Create Account', 'button', '09', 'a');
  const { language, currency: local_currency, country } = marketProperties();
  const platform = IS_IOS ? 'ios' : 'android';
  await identify(customer).catch(orElse(undefined));
  registerEvent({
    category: 'Registration',
    singup_type: 'Form',
    screen_name: 'Register',
    language,
    local_currency,
    country,
    platform,
    os: platform,
    PageType: 'myaccount registercomplete',
    brand: headerParams.dexsBrand,
    email_opt_in: wantsOffers,
  });
}

/** The record of the new customer. */
const registered = record({ email: needed(text) });

/** The store id that marks a registration from the booking of an appointment. It is the same in every market. */
const APPOINTMENT_STORE = 10;

/** The registrations whose answer was lost. The form sends the same object again as long as the shopper changes nothing. */
const unanswered = new WeakSet<Registration>();

/** Whether the account may have been created already, although the registration seemed to fail. */
export const mayBeRegistered = (registration: Registration) => unanswered.has(registration);

/**
 * Registers a customer, who can sign in after opening the link of the confirmation e-mail. The link leads back to where
 * the shopper registered.
 */
export async function createAccount(registration: Registration, from?: Origin['from']) {
  const isForAppointment = from === 'Appointment';
  const { email, name, password, wantsOffers } = registration;
  const [firstname, ...others] = name.trim().split(/ +/);
  const customer = {
    email,
    firstname,
    lastname: others.join(' '),
    storeId: isForAppointment ? APPOINTMENT_STORE : getStoreId(),
    custom_attributes: [{ attribute_code: 'channel', value: 'mapp' }],
  };
  const body = { customer, password, extension_attributes: { is_subscribed: wantsOffers } };
  await request(register(), registered, { session: undefined, method: 'POST', body }).catch(
    async (failure) => {
      if (!isRefusal(failure)) unanswered.add(registration);
      // The account may have been created although an answer was lost. Then it isn't active: it waits for its confirmation.
      // An e-mail address without an account can count as active or not.
      const isWaiting = async () => (await hasAccount(email)) && !(await isAccountActive(email));
      if (!mayBeRegistered(registration) || !(await isWaiting())) throw failure;
    },
  );
  store.dispatch(accountCreated(email));
  store.dispatch(fromAppointment(isForAppointment));
  store.dispatch(fromCheckout(from === 'Checkout'));
  AnalyticsTracker.trackSignup('Email', 'Register');
  if (isForAppointment) return;
  reportIdentity('Signup', email, { cuidType: 'userToken' });
  void reportRegistration(customer, wantsOffers);
}

/** Opens the link of a confirmation e-mail, which activates the account. Fails if the account stays inactive. */
export async function confirmAccount(link: string) {
  await request(link, acceptUnlessStatusFalse, { needsStatus200: true, measured: true }).catch(
    async (failure) => {
      // The link works once. The mail program may have opened it before, or the answer to an earlier try was lost.
      const { registeredEmail } = LoginReducer();
      if (!registeredEmail || !(await isAccountActive(registeredEmail).catch(orElse(false)))) throw failure;
    },
  );
  // The link also signs the shopper in on the web site: end that session.
  const { origin } = new URL(link);
  void request(`${origin}/en/user/logout?destination=/en/user/`, acceptUnlessStatusFalse).catch(
    orElse(undefined),
  );
}
