import { useEffect, useEffectEvent, useState } from 'react';
import type { FavouriteRow } from '../../domain/favourites/products';
import { t } from '../../i18n';
import { useFocusEffect, useNavigation } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { exceededNoticeEnded, favouritesSeen, isExceededNoticeShown } from '../../state/favourites';
import { useAppDispatch, useAppSelector } from '../../state/hooks';

/** The analytics service knows the page by this misspelt name. */
const PAGE = 'My Favourities';
/** Milliseconds for which the page shows that the list of favourites is full. */
const NOTICE_DURATION = 3000;

export function useReports(isLoaded: boolean) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation();
  useScreenReport(ScreenNames.FavoritePage);
  usePageTrace('FavoritePage', isLoaded);
  useFocusEffect(() => {
    AnalyticsTracker.trackScreenView(PAGE);
    callDYPageViewEvent('Favorite', 'OTHER');
    dispatch(favouritesSeen());
  });
  return {
    goShopping() {
      AnalyticsTracker.trackButtonClicked(PAGE, 'Continue Shopping', 'button', '05', 'a');
      navigate('Discover');
    },
  };
}

/**
 * The notice above the list: products are out of stock, or the list is full. Each product that is out of stock is
 * reported once.
 */
export function useNotice(rows: FavouriteRow[], isLoading: boolean) {
  const dispatch = useAppDispatch();
  const isExceeded = useAppSelector(isExceededNoticeShown) && !isLoading;
  useFocusEffect(() => {
    if (!isExceeded) return;
    const timer = setTimeout(() => dispatch(exceededNoticeEnded()), NOTICE_DURATION);
    return () => clearTimeout(timer);
  }, isExceeded);

  const soldOut = rows.filter(({ product }) => !product.isInStock).map(({ sku }) => sku);
  const [reported] = useState(() => new Set<string>());
  const report = useEffectEvent(() => {
    const news = soldOut.filter((sku) => !reported.has(sku));
    for (const sku of news) reported.add(sku);
    if (!news.length) return;
    const message = 'Sorry, one or more products in your favourites are OOS.';
    AnalyticsTracker.trackErrorOccured(
      message,
      JSON.stringify(news),
      'Favourites',
      'Out of Stock Error - Favourites',
    );
  });
  const skus = soldOut.join();
  useEffect(() => report(), [skus]);

  if (isLoading && !rows.length) return undefined;
  if (soldOut.length) return t('out_of_stock_fav');
  return isExceeded ? t('favourite_limit_exceeded') : undefined;
}
