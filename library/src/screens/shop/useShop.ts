import { useMemo } from 'react';
import { ShopByDeptList } from '../../api/shop';
import { useBlockActions } from '../../components/blocks/useBlockActions';
import { useContentPage } from '../../components/blocks/useContentPage';
import { contentViews } from '../../domain/content/contentWalk';
import { shopRules } from '../../domain/shop/shopRules';
import { i18n } from '../../i18n';
import { useFocus } from '../../navigation';
import { tellSurroundings } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';

export function useShop() {
  const path = useAppSelector(getMarketConfig)?.url?.shop;
  useScreenReport(ScreenNames.ShopPage);
  useFocus(() => {
    tellSurroundings('SHOP');
    AnalyticsTracker.trackScreenView('Shop');
    AnalyticsTracker.trackShopView('Shop');
  });
  const page = useContentPage({
    kind: 'shop',
    endpoint: path ? ShopByDeptList(i18n.locale, path) : undefined,
  });
  const content = useMemo(() => page.content && contentViews(page.content.blocks, shopRules), [page.content]);
  return { page: { ...page, content }, actions: useBlockActions() };
}
