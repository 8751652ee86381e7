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

/**
 * Shows the system's dialog only the first time. Afterwards the permission can only be changed in the phone's
 * settings.
 */
export async function requestNotifications() {
  // Android shows the dialog only for apps with a notification channel. iPhones have no channels.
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

/** The push token of this device; undefined when the device has no push service. */
export const pushToken = () =>
  getDevicePushTokenAsync().then(
    ({ data }) => String(data),
    () => undefined,
  );
