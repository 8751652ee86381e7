import { permissions, phoneText, requestPermission } from './phoneSettings';

export { openPhoneSettings as openNotificationSettings } from './phoneSettings';

export const notificationsAllowed = async () => permissions.get().notifications === true;

export const requestNotifications = () =>
  requestPermission(
    'notifications',
    phoneText('Allow this app to send you notifications?', 'هل تسمح لهذا التطبيق بإرسال إشعارات إليك؟'),
    phoneText(
      'Notifications may include alerts, sounds and icon badges.',
      'قد تتضمن الإشعارات تنبيهات وأصواتاً وشارات.',
    ),
    phoneText('Don’t Allow', 'عدم السماح'),
  );

/** The simulated phone has no push service. */
export const pushToken = async () => 'browser';
