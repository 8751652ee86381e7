import { applicationId, applicationName } from 'expo-application';
import {
  AndroidImportance,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { Linking } from 'react-native';
import { IS_ANDROID } from './device';

export const notificationsAllowed = async () => (await getPermissionsAsync()).granted;

/** Asks the first time only; afterwards the shopper's answer stands until they change it in the settings. */
export async function requestNotifications() {
  // Android asks only for an app that has a channel to send them through. An iPhone has no channels.
  await setNotificationChannelAsync('shop', {
    name: applicationName ?? 'Shop',
    importance: AndroidImportance.DEFAULT,
  });
  return (await requestPermissionsAsync()).granted;
}

export const openNotificationSettings = () =>
  IS_ANDROID
    ? Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
        { key: 'android.provider.extra.APP_PACKAGE', value: applicationId ?? '' },
      ])
    : Linking.openSettings();

/** The address under which push services reach this device; a device without such a service has none. */
export const pushToken = () =>
  getDevicePushTokenAsync().then(
    ({ data }) => String(data),
    () => undefined,
  );
