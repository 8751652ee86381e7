import { useEffect } from 'react';
import { useLoad } from '../../components/useLoad';
import { appNavigation, useBackButton, useNavigation, useParams } from '../../navigation';
import { usePageTrace } from '../../services/analytics/pageTrace';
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

  useScreenReport(NAME);
  useEffect(() => {
    AnalyticsTracker.trackScreenView(NAME);
    callDYPageViewEvent(NAME, 'OTHER');
  }, []);
  useEffect(() => takeOrderedCart(orderId, cartItems), [orderId, cartItems]);

  const load = useLoad(async () => {
    const order = orderId ? await fetchPlacedOrder(orderId, email) : undefined;
    if (order) followUp(order, getOrderedCart().items, { isFirst, isAboveTabs });
    return order;
  });
  usePageTrace('OrderConfirmationPage', !load.isLoading);

  /** After an order there is no way back to checkout. */
  const continueShopping = () => navigation.navigate('Discover');
  useBackButton(continueShopping);
  useEffect(() => navigation.on('wentBack', () => appNavigation.navigate('Discover')), [navigation]);
  return { load, params, continueShopping };
}
