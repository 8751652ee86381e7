import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { IS_ANDROID } from './device';

/** The phone's identifier for the apps of this company; undefined while an iPhone can't provide it. */
export const deviceId = async () =>
  IS_ANDROID ? getAndroidId() : ((await getIosIdForVendorAsync()) ?? undefined);
