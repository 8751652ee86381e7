import { storage } from 'brisalde/platform/storage';
import { trackingStatus } from 'brisalde/platform/tracking';

export type FirstScreen = 'SelectionPage' | 'Onboarding' | 'AppTracking' | 'BottomNavigation';

/** Market and language first, then the slides, then the tracking question while it is open. */
export async function firstScreen(): Promise<FirstScreen> {
  const [market, firstTime, tracking] = await Promise.all([
    storage.get('currencykey'),
    storage.get('firstTime'),
    trackingStatus(),
  ]);
  if (market === null) return 'SelectionPage';
  if (firstTime === 'true') return 'Onboarding';
  return tracking === 'not-determined' ? 'AppTracking' : 'BottomNavigation';
}
