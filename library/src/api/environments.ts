import type { WebShop } from '../domain/links/outsideLinks';
import { getEnv } from '../state/app';
import { getGatewayMarket } from '../state/market';

// The brand fills these records before the first screen is drawn.

export const headerParams = { brandApp: '', dexsBrand: '' };

/** The gateway's base URL for each environment, ending in "/", and the URLs of outside services. */
export const api_environments = {
  prod: '',
  preprod: '',
  uat: '',
  dev: '',
  test: '',
  local: 'http://localhost:3000/',
  google_api: '',
  google_places: '',
  /** Only for the browser's map: phones have their own. */
  map_tiles: '',
  google_translation: '',
  benefitpay: '',
  video_player: '',
  hosted_search: '',
  /** The loyalty programme's web site. */
  orvi: '',
  tabby: '',
  postpay: '',
};

/** The gateway's API key for each environment. */
export const dexsKeyUtils: Record<string, string> = {
  prodDexKey: '',
  preprodDexKey: '',
  uatDexKey: '',
  devDexKey: '',
  testDexKey: '',
};

/**
 * The OAuth services for social sign-in: the app's client id, the consent page, the redirect URL and the
 * profile endpoint.
 */
export const identityServices = {
  facebook: { client: '', page: '', back: '', profile: '' },
  google: { client: '', page: '', back: '', tokens: '', profile: '' },
  /** Phones use the system's own sign-in; in a browser it is simulated. */
  apple: { page: '' },
};

/** The shop's merchant identifier for Apple Pay. */
export const appleMerchantId = { merchant_id: '' };

/** The prefix of staff discount card numbers. */
export const staffCard = { prefix: '' };

/** The web shop of each market. */
export const webShops: WebShop[] = [];

/** The base URLs of the web shops. Relative links in content belong to the first, that of the present market. */
export function getWebShopUrls() {
  const own = webShops.filter(({ market }) => market === getGatewayMarket());
  return [...own, ...webShops].map(({ address }) => address);
}

/** The URL schemes, without the colon, of the links that open this app or another app of the group. */
export const ownLinks: { schemes: string[] } = { schemes: [] };

let lastEnvironment = 'prod';

export function getBaseURL() {
  lastEnvironment = getEnv() || lastEnvironment;
  return api_environments[lastEnvironment as keyof typeof api_environments];
}
