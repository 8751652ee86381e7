import { isCustomerExist, register } from '../../api/account';
import { call } from '../../api/call';
import { headerParams } from '../../api/environments';
import { HttpFailure } from '../../api/http';
import { customerRecord } from '../../domain/account/customer';
import { IS_IOS } from '../../platform/device';
import { getStoreId } from '../../state/market';
import { AnalyticsTracker } from '../analytics/tracker';
import { identify, registerEvent, surroundings } from '../analytics/customerData';
import { tellWhoItIs } from './signIn';

/** What a new customer fills in. */
export interface Registration {
  email: string;
  name: string;
  password: string;
  wantsOffers: boolean;
}

/** Whether there is an account with this address. */
export async function isTaken(customerEmail: string) {
  const { data } = await call(isCustomerExist(), { method: 'POST', body: { customerEmail } });
  return data === true;
}

function tellServices(wantsOffers: boolean) {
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

/** Opens an account. It may sign in once the link in an e-mail has been followed. */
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
  const response = await call(register(), { method: 'POST', body });
  const created = customerRecord(response.data);
  if (!created) throw new HttpFailure('The answer holds no customer', response);
  void identify(created);
  tellWhoItIs('Signup', created.email, { cuidType: 'userToken' });
  tellServices(wantsOffers);
}

/** Follows the link by which a new customer confirms their address: whether the account is open from now on. */
export async function confirmAccount(link: string) {
  const { status } = await call(link);
  // The link signs the shopper in on the web site, too, which nobody has asked for.
  const { origin } = new URL(link);
  void call(`${origin}/en/user/logout?destination=/en/user/`).catch(() => undefined);
  return status === 200;
}
