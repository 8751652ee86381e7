import { decisionOn, decisions, say } from './phoneSettings';

export { openPhoneSettings as openNotificationSettings } from './phoneSettings';

export const notificationsAllowed = async () => decisions.get().notifications === true;

export const requestNotifications = () =>
  decisionOn(
    'notifications',
    say('Allow this app to send you notifications?', 'هل تسمح لهذا التطبيق بإرسال إشعارات إليك؟'),
    say(
      'Notifications may include alerts, sounds and icon badges.',
      'قد تتضمن الإشعارات تنبيهات وأصواتاً وشارات.',
    ),
    say('Don’t Allow', 'عدم السماح'),
  );

/** The simulated phone has no push service. */
export const pushToken = async () => 'browser';
