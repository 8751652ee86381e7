import { useEffect, useState } from 'react';
import type { Load } from '../../components/Loaded';
import { useLateReturn } from '../../components/useLateReturn';
import type { CartLineItem } from '../../domain/basket/cart';
import { isTooMuch } from '../../domain/basket/lines';
import { useFocusEffect, useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import {
  dataDogStartView,
  dataDogStopView,
  pageVisit,
  ScreenNames,
} from '../../services/analytics/screenNames';
import { reloadCart } from '../../services/basket/load';
import {
  areFirstOffersLoading,
  getAddedTo,
  getCartItems,
  getDeliveryArea,
  hasCartFailed,
  hasCartLoaded,
  hasUnloadedChanges,
  isAdding,
  isCartLoading,
  isGuestCartMerging,
  isNewLineLoading,
} from '../../state/basket/cart';
import {
  GetBagProductCarouselData,
  fetchBasketDelivery,
  getChosenQuantities,
  getTakenOut,
} from '../../state/basket/page';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import {
  getPostpayConfig,
  getTabbyConfig,
  initPostpayConfig,
  initTabbyConfig,
} from '../../state/payments/payLater';

/** The lines as the page shows them: with all changes, even if the shop has not confirmed them yet. */
function useLines() {
  const items = useAppSelector(getCartItems);
  const addedTo = useAppSelector(getAddedTo);
  const chosen = useAppSelector(getChosenQuantities);
  const takenOut = useAppSelector(getTakenOut);
  return items
    .filter(({ item_id }) => !takenOut.includes(item_id))
    .map((line) => {
      const qty = chosen[line.item_id] ?? addedTo[line.item_id] ?? line.qty;
      return qty === line.qty ? line : { ...line, qty };
    });
}

/**
 * Loads delivery methods and recommendations on each visit, and again when the products change. The delivery methods
 * also depend on the delivery area. If the start of the app has failed to load the settings of the pay-later providers,
 * loads these, too: the checkout needs them.
 */
function useSideRequests(visit: number) {
  const dispatch = useAppDispatch();
  const skus = useAppSelector(getCartItems)
    .map(({ sku }) => sku)
    .join();
  const area = useAppSelector(getDeliveryArea);
  const { isFocused } = useNavigation();
  useEffect(() => {
    if (visit && skus && isFocused()) dispatch(fetchBasketDelivery());
  }, [dispatch, isFocused, visit, skus, area]);
  useEffect(() => {
    if (visit && isFocused()) dispatch(GetBagProductCarouselData());
  }, [dispatch, isFocused, visit, skus]);
  useEffect(() => {
    if (!visit) return;
    const { postpay, tabby } = getMarketConfig()?.features ?? {};
    if (postpay && getPostpayConfig().in_context === undefined) dispatch(initPostpayConfig());
    if (tabby && getTabbyConfig().merchant_code === undefined) dispatch(initTabbyConfig());
  }, [dispatch, visit]);
}

/** The longest time for the skeleton, in milliseconds: a product that is being added may take a minute to fail. */
const SKELETON_TIME = 5000;

export function useBasket() {
  const navigation = useNavigation();
  const items = useAppSelector(getCartItems);
  const lines = useLines();
  const isLoading = useAppSelector(isCartLoading);
  const hasLoaded = useAppSelector(hasCartLoaded);
  const isIncomplete = useAppSelector(hasUnloadedChanges);
  const hasFailed = useAppSelector(hasCartFailed);
  const load: Load<CartLineItem[]> = {
    content: items,
    // A basket isn't empty while its first product is being added.
    isLoading: useAppSelector(isAdding) || (isLoading && (!hasLoaded || isIncomplete || hasFailed)),
    hasFailed,
    load: () => void reloadCart(),
  };
  const [visit, setVisit] = useState(0);
  const isLineAwaited = useAppSelector(isNewLineLoading);
  const areOffersAwaited = useAppSelector(areFirstOffersLoading);
  const areLinesAwaited = load.isLoading && !items.length;
  const isDue = !hasFailed && (areLinesAwaited || isLineAwaited || areOffersAwaited);
  const [showsSkeleton, setShowsSkeleton] = useState(false);
  if (showsSkeleton && !isDue) setShowsSkeleton(false);
  useFocusEffect(() => {
    setVisit((visits) => visits + 1);
    setShowsSkeleton(true);
    const timer = setTimeout(setShowsSkeleton, SKELETON_TIME, false);
    AnalyticsTracker.trackScreenView('Basket');
    pageVisit(ScreenNames.CartPage);
    dataDogStartView(ScreenNames.CartPage);
    void reloadCart().then((isLoaded) => {
      const skus = getCartItems().map(({ sku }) => sku);
      if (isLoaded) callDYPageViewEvent('cart', 'CART', skus);
    });
    return () => {
      clearTimeout(timer);
      dataDogStopView(ScreenNames.CartPage);
    };
  });
  useLateReturn(load.load);
  usePageTrace('CartPage', !load.isLoading);
  useSideRequests(visit);

  return {
    load,
    isReloading: isLoading,
    /**
     * Whether to show a skeleton: the page was opened before the line of a new product or the offers had loaded. These
     * appear above other lines and would move them.
     */
    showsSkeleton,
    isMerging: useAppSelector(isGuestCartMerging),
    lines,
    mayCheckOut: !lines.some(isTooMuch),
    goShopping() {
      AnalyticsTracker.trackButtonClicked('Basket', 'Go Shopping', 'button', '04', 'a');
      navigation.navigate('Discover');
    },
  };
}
