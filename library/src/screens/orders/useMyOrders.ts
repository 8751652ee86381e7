import { useEffect, useState } from 'react';
import { useLateReturn } from '../../components/useLateReturn';
import { findOrders } from '../../domain/orders/list';
import type { OrderRecord } from '../../domain/orders/order';
import { labelsOf, type OrderLabel } from '../../domain/orders/status';
import { useNavigation } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import {
  areOrdersAwaited,
  areOrdersLoading,
  fetchMyOrders,
  getMyOrders,
  getOrderTitles,
  haveOrdersFailed,
} from '../../state/orders/list';

const NAME = ScreenNames.MyOrdersPage;

function useReports(hasLoaded: boolean) {
  useScreenReport(NAME);
  usePageTrace('MyOrdersPage', hasLoaded);
  useEffect(() => AnalyticsTracker.trackMyOrders(NAME, NAME), []);
}

export function useMyOrders() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const orders = useAppSelector(getMyOrders);
  const titles = useAppSelector(getOrderTitles);
  const [text, setText] = useState('');
  const [label, setLabel] = useState<OrderLabel>();

  const load = {
    content: orders,
    isLoading: useAppSelector(areOrdersAwaited),
    hasFailed: useAppSelector(haveOrdersFailed),
    load: () => void dispatch(fetchMyOrders()),
  };
  const isGuest = useAppSelector(isGuestUser);
  useEffect(() => {
    if (!isGuest) dispatch(fetchMyOrders());
  }, [dispatch, isGuest]);
  useLateReturn(() => !isGuest && load.load());
  useReports(orders !== undefined);

  const open = (order: OrderRecord, isFromCancelClick: boolean) =>
    navigation.navigate('MyOrdersDetails', { orderID: order.entity_id, isFromCancelClick });
  return {
    isGuest,
    load,
    isReloading: useAppSelector(areOrdersLoading),
    found: findOrders(orders ?? [], titles, text, label),
    titles,
    labels: labelsOf(orders ?? []),
    search: { text, setText, label, setLabel },
    open,
    goShopping: () => navigation.navigate('Discover'),
    signIn: () => navigation.navigate('Login'),
  };
}
