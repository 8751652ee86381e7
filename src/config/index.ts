import type { WebShop } from 'brisalde/domain/links/outsideLinks';
import type { MarketCode } from 'brisalde/domain/markets';
import { IS_IOS } from 'brisalde/platform/device';
import { Platform } from 'react-native';
import { expo } from '../../app.json';
import { development } from './development';

// The brand's settings, fixed at build time. They come from the environment (see .env.example); by default they are those of
// development, with the sandbox as the back end.

const sandboxAddress =
  process.env.EXPO_PUBLIC_SANDBOX ??
  Platform.select({
    web: globalThis.location?.origin,
    android: 'http://10.0.2.2:4000', // the machine on which the emulator runs
    default: 'http://localhost:4000',
  });

/** False in a build with the shop's own gateway. */
export const isShopSandbox = !process.env.EXPO_PUBLIC_GATEWAY_PROD;

export const gateways = {
  prod: process.env.EXPO_PUBLIC_GATEWAY_PROD ?? `${sandboxAddress}/gateway/prod/`,
  preprod: process.env.EXPO_PUBLIC_GATEWAY_PREPROD ?? `${sandboxAddress}/gateway/preprod/`,
  uat: process.env.EXPO_PUBLIC_GATEWAY_UAT ?? `${sandboxAddress}/gateway/uat/`,
  dev: process.env.EXPO_PUBLIC_GATEWAY_DEV ?? `${sandboxAddress}/gateway/dev/`,
  test: process.env.EXPO_PUBLIC_GATEWAY_TEST ?? `${sandboxAddress}/gateway/test/`,
  google_api: process.env.EXPO_PUBLIC_GEOCODING ?? `${sandboxAddress}/maps/api/geocode/json`,
  google_places: process.env.EXPO_PUBLIC_PLACES ?? `${sandboxAddress}/maps/api/place`,
  map_tiles: process.env.EXPO_PUBLIC_MAP_TILES ?? `${sandboxAddress}/maps/tiles/{z}/{x}/{y}.svg`,
  google_translation: process.env.EXPO_PUBLIC_TRANSLATION ?? `${sandboxAddress}/language/translate/v2`,
  benefitpay: process.env.EXPO_PUBLIC_BENEFITPAY ?? `${sandboxAddress}/benefitpay/`,
  video_player: process.env.EXPO_PUBLIC_VIDEO_PLAYER ?? `${sandboxAddress}/`,
  orvi: process.env.EXPO_PUBLIC_ORVI ?? `${sandboxAddress}/orvi/`,
  tabby: process.env.EXPO_PUBLIC_TABBY ?? `${sandboxAddress}/pay-later/tabby/`,
  postpay: process.env.EXPO_PUBLIC_POSTPAY ?? `${sandboxAddress}/pay-later/postpay/`,
  hosted_search: process.env.EXPO_PUBLIC_SEARCH ?? (isShopSandbox ? `${sandboxAddress}/hosted-search` : ''),
};

const devGatewayKey = process.env.EXPO_PUBLIC_GATEWAY_KEY_DEV ?? development.gatewayKeys.dev;

export const gatewayKeys = {
  prodDexKey: process.env.EXPO_PUBLIC_GATEWAY_KEY_PROD ?? development.gatewayKeys.prod,
  preprodDexKey: process.env.EXPO_PUBLIC_GATEWAY_KEY_PREPROD ?? development.gatewayKeys.preprod,
  uatDexKey: process.env.EXPO_PUBLIC_GATEWAY_KEY_UAT ?? development.gatewayKeys.uat,
  devDexKey: devGatewayKey,
  testDexKey: devGatewayKey, // the test environment uses the key of development
};

const shops: string =
  process.env.EXPO_PUBLIC_SHOP ??
  Object.entries(development.sites)
    .map(([market, site]) => `${market}=${sandboxAddress}|${site}`)
    .join();

/** The web shop of each market. Links in texts open pages of the app only if they lead to one of these addresses. */
export const webShops = shops
  .split(',')
  .filter(Boolean)
  .map((shop): WebShop => {
    const [market, address, site] = shop.split(/[=|]/);
    return { market: market as MarketCode, address, site };
  });

/** The URL of the SDK services (personalisation, customer data, analytics …). */
export const servicesAddress = process.env.EXPO_PUBLIC_SERVICES ?? `${sandboxAddress}/services`;

/** The passphrase that encrypts the stored data. */
export const passphrase = process.env.EXPO_PUBLIC_PASSPHRASE ?? development.passphrase;

export const json_config = {
  env_switch: { brand: 'mirel', env: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'prod' },
  dy: {
    dy_android: process.env.EXPO_PUBLIC_PERSONALISATION_ANDROID ?? development.personalisationKey,
    dy_ios: process.env.EXPO_PUBLIC_PERSONALISATION_IOS ?? development.personalisationKey,
  },
  exponea: {
    projectToken: process.env.EXPO_PUBLIC_CUSTOMER_DATA_PROJECT ?? development.customerDataProject,
    authorizationToken:
      process.env.EXPO_PUBLIC_CUSTOMER_DATA_AUTHORIZATION ?? development.customerDataAuthorization,
    address: servicesAddress,
    appgroup: process.env.EXPO_PUBLIC_APP_GROUP ?? `group.${expo.ios.bundleIdentifier}`,
  },
  data_dog: {
    token: process.env.EXPO_PUBLIC_MONITORING_TOKEN ?? development.monitoringToken,
    env: 'prod',
    applicationId: process.env.EXPO_PUBLIC_MONITORING_APPLICATION ?? development.monitoringApplication,
  },
  adjust_key: process.env.EXPO_PUBLIC_ATTRIBUTION_TOKEN ?? development.attributionToken,
  adjust_env: 'production',
  google_services_key_android: process.env.EXPO_PUBLIC_GOOGLE_KEY_ANDROID ?? development.googleKey,
  google_services_key_ios: process.env.EXPO_PUBLIC_GOOGLE_KEY_IOS ?? development.googleKey,
  google_client_id: process.env.EXPO_PUBLIC_GOOGLE_CLIENT ?? development.googleClient,
  merchantId: process.env.EXPO_PUBLIC_APPLE_MERCHANT ?? `merchant.${expo.ios.bundleIdentifier}`,
  app: {
    package: expo.android.package,
    version: `${expo.version}.${IS_IOS ? expo.ios.buildNumber : expo.android.versionCode}`,
  },
};

const identity = `${sandboxAddress}/identity`;
/** The URL of the app to which the sign-in pages redirect. */
const back = 'mirelzove://signed-in';

/** The services with which shoppers can sign in. */
export const signInServices = {
  facebook: {
    client: process.env.EXPO_PUBLIC_FACEBOOK_APP ?? development.facebookApp,
    page: process.env.EXPO_PUBLIC_FACEBOOK_PAGE ?? `${identity}/facebook`,
    back: process.env.EXPO_PUBLIC_FACEBOOK_BACK ?? back,
    profile: process.env.EXPO_PUBLIC_FACEBOOK_PROFILE ?? `${identity}/facebook/me`,
  },
  google: {
    client: json_config.google_client_id,
    page: process.env.EXPO_PUBLIC_GOOGLE_PAGE ?? `${identity}/google`,
    back: process.env.EXPO_PUBLIC_GOOGLE_BACK ?? back,
    tokens: process.env.EXPO_PUBLIC_GOOGLE_TOKENS ?? `${identity}/google/tokens`,
    profile: process.env.EXPO_PUBLIC_GOOGLE_PROFILE ?? `${identity}/google/me`,
  },
  apple: { page: `${identity}/apple` },
};

/** The first seven digits of the staff's discount cards. */
export const staffCardPrefix = process.env.EXPO_PUBLIC_STAFF_CARD ?? development.staffCardPrefix;
