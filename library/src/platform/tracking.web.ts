import { randomUUID } from './cipher';
import { IS_IOS } from './device';
import { permissions, phoneText, requestPermission } from './phoneSettings';
import { storage } from './storage';
import type { TrackingStatus } from './tracking';

export async function trackingStatus(): Promise<TrackingStatus> {
  if (!IS_IOS) return 'unavailable';
  const allowed = permissions.get().tracking;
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

const ENTRY = 'advertisingId';

export async function advertisingId() {
  if ((await trackingStatus()) !== 'authorized') return undefined;
  const id = (await storage.get(ENTRY)) ?? randomUUID();
  await storage.set(ENTRY, id);
  return id;
}
