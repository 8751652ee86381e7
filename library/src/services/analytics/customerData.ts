import { attributeOf, type CustomerRecord } from '../../domain/account/customer';
import { nationalNumber } from '../../domain/phoneNumbers';
import { IS_IOS } from '../../platform/device';
import { deviceId } from '../../platform/deviceId';
import { attribution } from '../../platform/sdk/attribution';
import { customerData } from '../../platform/sdk/customerData';
import { i18n } from '../../i18n';
import {
  getExponeaAuthToken,
  getExponeaProjectToken,
  getExponeaUrl,
  getIsExponeaEventsEnabled,
} from '../../state/app';
import { getMarketConfig, getMarketName } from '../../state/market';

type Properties = Record<string, unknown>;

export const ExponeaEventNames = {
  pagevisit_Event: 'page_visit',
  consent_Event: 'consent',
  login_Event: 'login',
  register_Event: 'register',
  add_wishlist_Event: 'add_to_wishlist',
  remove_wishlist_Event: 'remove_from_wishlist',
  viewItem_Event: 'view_item',
  cartUpdate_Event: 'cart_update',
  purchase_Event: 'purchase',
  checkout_Event: 'checkout',
  purchaseItem_Event: 'purchase_item',
  viewCategory_Event: 'view_category',
} as const;

/** The properties of every event. */
const defaultProperties = async () => ({
  market: getMarketName() ?? 'UAE',
  language: i18n.locale,
  ...(IS_IOS && { IDFA: (await attribution.getIdfa()) ?? 'IDFA Not Found' }),
});

const SESSION_TIMEOUT_SECONDS = 123;

/**
 * Starts the customer-data service, unless the remote configuration switches events off. Earlier events are sent after the
 * start. Push messages on Android show the icon, a resource of the native project, and the colour: red, green, blue and
 * alpha.
 */
export async function setupExponea(appGroup: string, icon = 'ic_mirel_logo', colour = '161, 226, 200, 220') {
  if (getIsExponeaEventsEnabled() === false) return;
  await customerData.configure({
    projectToken: getExponeaProjectToken(),
    authorizationToken: getExponeaAuthToken(),
    baseUrl: getExponeaUrl(),
    pushTokenTrackingFrequency: 'EVERY_LAUNCH',
    ios: { appGroup, requirePushAuthorization: true, automaticPushNotificationTracking: true },
    android: {
      automaticPushNotifications: true,
      pushIconResourceName: icon,
      pushAccentColorRGBA: colour,
    },
    defaultProperties: await defaultProperties(),
    automaticSessionTracking: true,
    sessionTimeout: SESSION_TIMEOUT_SECONDS,
  });
  const { trackSessions } = await import('../../platform/sdk/sessions');
  await trackSessions(SESSION_TIMEOUT_SECONDS);
}

/** Updates the market and language that go with every event. */
export const setupDefaultMarket = async () => customerData.setDefaultProperties(await defaultProperties());

export const setupUserIdentity = customerData.identifyCustomer;

type EventName = (typeof ExponeaEventNames)[keyof typeof ExponeaEventNames] | 'review_viewed';

export const identify = async ({
  email,
  firstname,
  lastname,
  ...customer
}: Pick<CustomerRecord, 'email' | 'firstname' | 'lastname' | 'custom_attributes'>) =>
  setupUserIdentity(
    { email },
    {
      device_id: await deviceId(),
      first_name: firstname,
      last_name: lastname,
      mobile: nationalNumber(getMarketConfig()?.countryCode ?? '', attributeOf(customer, 'phone_number')),
    },
  );

export const exponeaTrackEvent: (name: EventName, properties: Properties) => void = customerData.trackEvent;

const event = (name: EventName) => (properties: Properties) => exponeaTrackEvent(name, properties);

export const loginEvent = event('login');
export const registerEvent = event('register');
export const addToWishEvent = event('add_to_wishlist');
export const removeFromWishEvent = event('remove_from_wishlist');
export const cartUpdateEvent = event('cart_update');

const consent = (action: 'accept' | 'reject') => () =>
  exponeaTrackEvent('consent', { action, category: 'mobile_push', valid_until: 'unlimited' });

export const setMobilePushAcceptConsent = consent('accept');
export const setMobilePushRejectConsent = consent('reject');

/** For events about products and orders. */
export function marketProperties() {
  const market = getMarketConfig();
  return { language: i18n.locale, currency: market?.currency.en, country: market?.country.en };
}
