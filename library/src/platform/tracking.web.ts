import { IS_IOS } from './device';
import { readOrCreateId } from './storedId';
import { switches, phoneText, requestPermission } from './phoneSettings.web';
import { standIns } from './standIns';
import type { TrackingStatus } from './tracking';

export async function trackingStatus(): Promise<TrackingStatus> {
  if (!IS_IOS || !standIns.areAllowed) return 'unavailable';
  const allowed = switches.get().tracking;
  if (allowed === undefined) return 'not-determined';
  return allowed ? 'authorized' : 'denied';
}

export async function requestTracking() {
  if (IS_IOS) {
    await requestPermission(
      'tracking',
      phoneText(
        'Allow this app to track your activity across other companies’ apps and websites?',
        'هل تسمح لهذا التطبيق بتتبع نشاطك عبر تطبيقات ومواقع الشركات الأخرى؟',
      ),
      phoneText(
        'Your data will be used to show you offers that suit you.',
        'ستُستخدم بياناتك لعرض عروض تناسبك.',
      ),
      phoneText('Ask App Not to Track', 'اطلب من التطبيق عدم التتبع'),
    );
  }
  return trackingStatus();
}

export const advertisingId = async () =>
  (await trackingStatus()) === 'authorized' ? readOrCreateId('advertisingId') : undefined;
