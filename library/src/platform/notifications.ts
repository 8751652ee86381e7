import { applicationId } from 'expo-application';
import { getDevicePushTokenAsync, getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking } from 'react-native';
import { IS_ANDROID } from './device';

export const notificationsAllowed = async () => (await getPermissionsAsync()).granted;

/** Asks the first time only; afterwards the shopper's answer stands until they change it in the settings. */
export const requestNotifications = async () => (await requestPermissionsAsync()).granted;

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
