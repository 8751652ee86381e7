import { configureServices } from 'brisalde/platform/sdk/wire';
import { standIns } from 'brisalde/platform/standIns';
import {
  api_environments,
  appleMerchantId,
  dexsKeyUtils,
  headerParams,
  identityServices,
  ownLinks,
  staffCard,
  webShops as shops,
} from 'brisalde/api/environments';
import { dictionaries } from 'brisalde/services/app/texts';
import {
  gatewayKeys,
  gateways,
  isShopSandbox,
  json_config,
  servicesAddress,
  signInServices,
  staffCardPrefix,
  webShops,
} from '../config';
import { applyBrandStyles } from './components';
import { hasBrand } from './hasBrand';
import { schemes } from './links';

function applyRequestSettings() {
  const { brand } = json_config.env_switch;
  Object.assign(headerParams, { brandApp: brand, dexsBrand: brand });
  Object.assign(api_environments, gateways);
  Object.assign(dexsKeyUtils, gatewayKeys);
  Object.assign(identityServices, signInServices);
  appleMerchantId.merchant_id = json_config.merchantId;
  staffCard.prefix = staffCardPrefix;
  Object.assign(shops, webShops);
  const { facebook, google } = signInServices;
  const schemesOfSignIn = [facebook, google].map(({ back }) => back.split(':')[0].toLowerCase());
  ownLinks.schemes = [...schemes, ...schemesOfSignIn, json_config.app.package];
  configureServices({ address: servicesAddress });
}

/** Gives the shared library this brand's settings, texts and styles, before the first render. */
export async function applyBrand() {
  applyRequestSettings();
  standIns.areAllowed = isShopSandbox;
  dictionaries.replace({
    en: async () => (await import('../dictionaries/en')).brandTranslationsEn,
    ar: async () => (await import('../dictionaries/ar')).brandTranslationsAr,
  });
  if (hasBrand) applyBrandStyles();
  else if (__DEV__ || process.env.EXPO_PUBLIC_GALLERY) (await import('./none')).applyNoBrand();
}
