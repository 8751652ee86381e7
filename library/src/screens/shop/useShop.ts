import type { Endpoint } from '../../api/call';
import { ShopByDeptList } from '../../api/shop';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { useContentPage } from '../../components/blocks/useContentPage';
import { contentViews } from '../../domain/content/contentWalk';
import { shopRules } from '../../domain/shop/shopRules';
import { i18n, type Language } from '../../i18n';
import { useFocusEffect } from '../../navigation';
import { sendCurrentPage } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';

/** `other` replaces the market's own page. */
export function useShop(other?: (language: Language) => Endpoint) {
  const path = useAppSelector(getMarketConfig)?.url?.shop;
  useScreenReport(ScreenNames.ShopPage);
  useFocusEffect(() => {
    sendCurrentPage('SHOP');
    AnalyticsTracker.trackScreenView('Shop');
    AnalyticsTracker.trackShopView('Shop');
  });
  const page = useContentPage({
    kind: 'shop',
    endpoint: other ? other(i18n.locale) : path ? ShopByDeptList(i18n.locale, path) : undefined,
  });
  const content = page.content && contentViews(page.content.blocks, shopRules);
  return { page: { ...page, content }, actions: useBlockActions() };
}
