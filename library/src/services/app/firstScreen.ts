import { report } from '../../platform/failures';
import { storage } from '../../platform/storage';
import { trackingStatus } from '../../platform/tracking';

export type FirstScreen = 'SelectionPage' | 'Onboarding' | 'AppTracking' | 'BottomNavigation';

/** The page that asks for the tracking permission, if the shopper has not answered yet; otherwise the shop. */
export async function screenAfterSlides(): Promise<FirstScreen> {
  const tracking = await trackingStatus().catch(report);
  return tracking === 'not-determined' ? 'AppTracking' : 'BottomNavigation';
}

/** First the choice of market and language, then the introduction. */
export async function firstScreen(): Promise<FirstScreen> {
  const [market, firstTime] = await Promise.all([storage.get('currencykey'), storage.get('firstTime')]);
  if (market === null) return 'SelectionPage';
  return firstTime === 'true' ? 'Onboarding' : screenAfterSlides();
}
