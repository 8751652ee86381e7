import { configureServices } from 'brisalde/platform/sdk/wire';
import {
  api_environments,
  dexsKeyUtils,
  headerParams,
  identityServices,
  staffCard,
} from 'brisalde/api/environments';
import { gatewayKeys, gateways, servicesAddress, signInServices, staffCardPrefix } from '../config';
import { changeComponents } from './components';

function applyRequestSettings() {
  Object.assign(headerParams, { brandApp: 'mirel', dexsBrand: 'mirel' });
  Object.assign(api_environments, gateways);
  Object.assign(dexsKeyUtils, gatewayKeys);
  Object.assign(identityServices, signInServices);
  staffCard.prefix = staffCardPrefix;
  configureServices({ address: servicesAddress });
}

/** What this brand sets and changes in the shared library before anything is drawn: a file a feature. */
export function applyBrand() {
  applyRequestSettings();
  changeComponents();
}
