import { getEnv } from '../state/app';

// The brand fills these records before the first screen is drawn.

export const headerParams = { brandApp: '', dexsBrand: '' };

/** The gateway's address in each environment, ending in "/", and the addresses of outside services. */
export const api_environments = {
  prod: '',
  preprod: '',
  uat: '',
  dev: '',
  test: '',
  local: 'http://localhost:3000/',
  google_api: '',
  google_places: '',
  /** Of a browser's map; phones bring their own. */
  map_tiles: '',
  google_translation: '',
  benefitpay: '',
  video_player: '',
  hosted_search: '',
  tabby: '',
  postpay: '',
};

/** The gateway's key in each environment. */
export const dexsKeyUtils: Record<string, string> = {
  prodDexKey: '',
  preprodDexKey: '',
  uatDexKey: '',
  devDexKey: '',
  testDexKey: '',
};

/**
 * The services that vouch for their users: the app's name there, the page that asks them, where it leads back to, and
 * who they are.
 */
export const identityServices = {
  facebook: { client: '', page: '', back: '', profile: '' },
  google: { client: '', page: '', back: '', tokens: '', profile: '' },
  /** Phones ask their own system; a browser plays it. */
  apple: { page: '' },
};

/** Under which name Apple Pay knows the shop. */
export const appleMerchantId = { merchant_id: '' };

/** How the numbers of the staff's discount cards begin. */
export const staffCard = { prefix: '' };

let lastEnvironment = 'prod';

/** The gateway's address in the current environment. */
export function getBaseURL() {
  lastEnvironment = getEnv() || lastEnvironment;
  return api_environments[lastEnvironment as keyof typeof api_environments];
}
