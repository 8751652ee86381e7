import { report } from 'brisalde/platform/failures';
import { storage } from 'brisalde/platform/storage';
import { trackingStatus } from 'brisalde/platform/tracking';

export type FirstScreen = 'SelectionPage' | 'Onboarding' | 'AppTracking' | 'BottomNavigation';

/** The tracking question while it is open, then the shop. */
export async function screenAfterSlides(): Promise<FirstScreen> {
  const tracking = await trackingStatus().catch(report);
  return tracking === 'not-determined' ? 'AppTracking' : 'BottomNavigation';
}

/** Market and language come first, then the slides. */
export async function firstScreen(): Promise<FirstScreen> {
  const [market, firstTime] = await Promise.all([storage.get('currencykey'), storage.get('firstTime')]);
  if (market === null) return 'SelectionPage';
  return firstTime === 'true' ? 'Onboarding' : screenAfterSlides();
}
