import { json } from '../../domain/read';
import { updates, updateVerdict } from '../../domain/versions';
import { i18n } from '../../i18n';
import { appNavigation } from '../../navigation';
import { IS_IOS } from '../../platform/device';
import { orElse } from '../../platform/failures';
import { remoteConfig } from '../../platform/sdk/remoteConfig';
import { hasPhoneFunctions } from '../../platform/standIns';
import { signOut } from '../login/signOut';
import { AppReducer } from '../../state/app';

/** The parameters of the update page. */
export interface UpdateParams {
  /** In the app's language. */
  forceUpdateMessage?: string;
  /** The app's page in the store. */
  storeLink: string;
  /** The shopper may continue without updating. */
  isOptional: boolean;
}

let isOffered = false;

async function check() {
  if (!hasPhoneFunctions()) return; // A browser has no store, and always loads the newest version.
  const { activeConfigData } = AppReducer();
  if (!activeConfigData) return;
  const { package: id, version } = activeConfigData.app;
  await remoteConfig.fetchAndActivate();
  const updateInfo = json(updates)(remoteConfig.getValue('updateApp_varev').asString());
  if (!updateInfo) return;
  const { versions, message, APP_STORE_LINK_ID } = updateInfo;
  const verdict = updateVerdict(version, versions[IS_IOS ? 'iOS' : 'android']);
  const forceUpdateMessage = message.forceUpdate[i18n.locale];
  // Without the text for a required update, the update page never opens.
  if (!verdict || !forceUpdateMessage) return;
  if (verdict === 'forced') signOut();
  else if (isOffered) return;
  isOffered = true;
  appNavigation.navigate('ForceUpdate', {
    forceUpdateMessage: verdict === 'forced' ? forceUpdateMessage : message.basicUpdate[i18n.locale],
    storeLink: IS_IOS ? APP_STORE_LINK_ID : `market://details?id=${id}`,
    isOptional: verdict === 'optional',
  } satisfies UpdateParams);
}

/**
 * Opens the update page when this version is too old. An optional update is offered once after each launch, although this
 * check runs again when the tabs reopen after a maintenance page. If the check fails, the shopper can go on.
 */
export const checkForceUpgrade = () => check().catch(orElse(undefined));
