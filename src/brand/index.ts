import { configureServices } from 'brisalde/platform/sdk/wire';
import {
  api_environments,
  appleMerchantId,
  dexsKeyUtils,
  headerParams,
  identityServices,
  staffCard,
  webShop,
} from 'brisalde/api/environments';
import {
  gatewayKeys,
  gateways,
  json_config,
  servicesAddress,
  shopAddresses,
  signInServices,
  staffCardPrefix,
} from '../config';
import { changeComponents } from './components';
import { hasBrand } from './hasBrand';

function applyRequestSettings() {
  Object.assign(headerParams, { brandApp: 'mirel', dexsBrand: 'mirel' });
  Object.assign(api_environments, gateways);
  Object.assign(dexsKeyUtils, gatewayKeys);
  Object.assign(identityServices, signInServices);
  appleMerchantId.merchant_id = json_config.merchantId;
  staffCard.prefix = staffCardPrefix;
  webShop.addresses = shopAddresses;
  configureServices({ address: servicesAddress });
}

/**
 * Replaces what this brand changes in the shared library, before the first render. Each feature has its own
 * file.
 */
export async function applyBrand() {
  applyRequestSettings();
  if (hasBrand) changeComponents();
  else if (__DEV__ || process.env.EXPO_PUBLIC_GALLERY) (await import('./none')).applyNoBrand();
}
