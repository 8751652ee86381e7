import { IS_ANDROID } from './device';
import { switches, phoneText, requestPermission } from './phoneSettings.web';
import { standIns } from './standIns';

export { openPhoneSettings as openNotificationSettings } from './phoneSettings.web';

export const areNotificationsAllowed = async () => switches.get().notifications === true;

/** Android asks since version 13. The simulated phone is older. */
export const requestNotifications = async () =>
  IS_ANDROID || !standIns.areAllowed
    ? areNotificationsAllowed()
    : requestPermission(
        'notifications',
        phoneText('Allow this app to send you notifications?', 'هل تسمح لهذا التطبيق بإرسال إشعارات إليك؟'),
        phoneText(
          'Notifications may include alerts, sounds and icon badges.',
          'قد تتضمن الإشعارات تنبيهات وأصواتاً وشارات.',
        ),
        phoneText('Don’t Allow', 'عدم السماح'),
      );

/** The simulated phone has no push service. */
export const onPushToken = (listener: (token: string) => void) => {
  if (standIns.areAllowed) listener('browser');
};
export const onMessageOpened = (_listener: (data: Record<string, unknown>) => void) => {};
