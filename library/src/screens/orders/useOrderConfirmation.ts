import { useEffect, useState } from 'react';
import { useLoad } from '../../components/useLoad';
import { useFocus, useNavigation, useParams } from '../../navigation';
import { onBackButton } from '../../platform/backButton';
import { performance } from '../../platform/sdk/performance';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { takeOrderedCart } from '../../services/orders/orderedCart';
import { fetchPlacedOrder } from '../../services/orders/orders';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { followUp } from '../../services/orders/placedOrder';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { getOrderedCart } from '../../state/orders/confirmation';

const NAME = ScreenNames.OrderConfirmationPage;

export function useOrderConfirmation(isAboveTabs: boolean) {
  const navigation = useNavigation();
  const params = useParams<'OrderConfirmation'>();
  const { orderId, email, cartItems, isFirstTimeTransaction: isFirst } = params;
  const [trace] = useState(() => performance.newTrace('OrderConfirmationPage'));

  useScreenReport(NAME);
  useEffect(() => {
    AnalyticsTracker.trackScreenView(NAME);
    callDYPageViewEvent(NAME, 'OTHER');
    trace.start();
  }, [trace]);
  useEffect(() => takeOrderedCart(orderId, cartItems), [orderId, cartItems]);

  const load = useLoad(async () => {
    const order = orderId ? await fetchPlacedOrder(orderId, email) : undefined;
    trace.stop();
    if (order) followUp(order, getOrderedCart().items, { isFirst, isAboveTabs });
    return order;
  });

  /** What was paid for is behind the shopper: no way leads back to it. */
  const continueShopping = () => navigation.navigate('Discover');
  useFocus(() =>
    onBackButton(() => {
      continueShopping();
      return true;
    }),
  );
  return { load, params, continueShopping };
}
