import { applicationId, applicationName } from 'expo-application';
import {
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  type NotificationResponse,
} from 'expo-notifications';
import { Linking } from 'react-native';
import { IS_ANDROID } from './device';
import { report } from './failures';
import { whileAskingPermission } from './permissionQuestion';
import { storage } from './storage';

const REFUSED = 'notificationsRefused';

export const areNotificationsAllowed = async () => (await getPermissionsAsync()).granted;

/** Shows the system's dialog until the shopper has answered it. Then the answer can only be changed in the phone's settings. */
export async function requestNotifications() {
  // Android shows the dialog only for apps with a notification channel. iPhones have no channels.
  await setNotificationChannelAsync('shop', {
    name: applicationName ?? 'Shop',
    importance: AndroidImportance.DEFAULT,
  });
  if (await storage.get(REFUSED)) return areNotificationsAllowed();
  const { granted, canAskAgain } = await whileAskingPermission(requestPermissionsAsync());
  // After the first refusal Android would show the dialog once more, at the next start.
  if (!granted && canAskAgain) await storage.set(REFUSED, 'true').catch(report);
  return granted;
}

export const openNotificationSettings = () =>
  IS_ANDROID
    ? Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
        { key: 'android.provider.extra.APP_PACKAGE', value: applicationId ?? '' },
      ])
    : Linking.openSettings();

/** Calls the listener with the push token of this device, now and when it changes. */
export function onPushToken(listener: (token: string) => void) {
  addPushTokenListener(({ data }) => listener(String(data)));
  // The listener above receives this token, too. The call fails on a device without a push service.
  getDevicePushTokenAsync().catch(() => undefined);
}

/**
 * Calls the listener with the data of each push message that the shopper taps, also of the one that started the
 * app. Messages that arrive while the app is open are shown like all others.
 */
export function onMessageOpened(listener: (data: Record<string, unknown>) => void) {
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
  let last: string | undefined;
  function open({ notification: { date, request } }: NotificationResponse) {
    const message = `${request.identifier} ${date}`;
    if (message === last) return; // The tap that started the app can also arrive as an event.
    last = message;
    listener(request.content.data ?? {});
  }
  const first = getLastNotificationResponse();
  if (first) open(first);
  addNotificationResponseReceivedListener(open);
}
