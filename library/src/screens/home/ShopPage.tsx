import { useEffect } from 'react';
import type { Rule } from '../../domain/content/contentWalk';
import { shopPageRules, shopV3Rules } from '../../domain/shop/shopRules';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { FrontPage } from './Discover';
import { useFrontPage } from './useHome';

function Page({ rules }: { rules: Rule[] }) {
  useScreenReport(ScreenNames.ShopPage);
  useEffect(() => {
    callDYPageViewEvent('homepage', 'HOMEPAGE');
    AnalyticsTracker.trackScreenView('Shop');
    AnalyticsTracker.trackShopView('Shop');
  }, []);
  return <FrontPage {...useFrontPage(rules)} name="shop" scrollEvent="ShopScrollToTop" />;
}

/** The content of the home page, for brands that show it in their Shop tab. */
export const ShopPage = () => <Page rules={shopPageRules} />;

/** The same page, with the loyalty banner in place of each slider. */
export const ShopV3 = () => <Page rules={shopV3Rules} />;
