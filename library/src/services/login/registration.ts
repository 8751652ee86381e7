import { register } from '../../api/account';
import { headerParams } from '../../api/environments';
import { done, request } from '../../api/request';
import { customerRecord } from '../../domain/account/customer';
import { IS_IOS } from '../../platform/device';
import { getStoreId } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import { identify, registerEvent, surroundings } from '../analytics/customerData';
import { reportIdentity } from './signIn';

/** The values of the registration form. */
export interface Registration {
  email: string;
  name: string;
  password: string;
  wantsOffers: boolean;
}

function reportRegistration(wantsOffers: boolean) {
  AnalyticsTracker.trackSignup('Email', 'Register');
  AnalyticsTracker.trackRegistration('Email', 'Register');
  AnalyticsTracker.trackButtonClicked('Register', 'Create Account', 'button', '09', 'a');
  const { language, currency: local_currency, country } = surroundings();
  const platform = IS_IOS ? 'ios' : 'android';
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

/** Registers a customer, who can sign in after opening the link of the confirmation e-mail. */
export async function createAccount({ email, name, password, wantsOffers }: Registration) {
  const [firstname, ...others] = name.trim().split(/ +/);
  const customer = {
    email,
    firstname,
    lastname: others.join(' '),
    storeId: getStoreId(),
    custom_attributes: [{ attribute_code: 'channel', value: 'mapp' }],
  };
  const body = { customer, password, extension_attributes: { is_subscribed: wantsOffers } };
  const created = await request(register(), customerRecord, { method: 'POST', body });
  void identify(created);
  reportIdentity('Signup', created.email, { cuidType: 'userToken' });
  reportRegistration(wantsOffers);
}

/** Opens the link of a confirmation e-mail, which activates the account. Fails if the account stays inactive. */
export async function confirmAccount(link: string) {
  await request(link, done, { isDone: true });
  // The link also signs the shopper in on the web site: end that session.
  const { origin } = new URL(link);
  void request(`${origin}/en/user/logout?destination=/en/user/`, done).catch(() => undefined);
}
