import { useState } from 'react';
import { useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { reportCheckout } from '../../services/basket/reports';
import { confirmBasket } from '../../services/basket/sync';
import { getCartItems } from '../../state/basket/cart';
import { useAppDispatch } from '../../state/hooks';
import { fromCheckout, isGuestUser } from '../../state/login';

/** Opens the checkout, but only if the basket shows the same cart as the shop has. */
export function useCheckOut() {
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const [isLeaving, setLeaving] = useState(false);
  async function checkOut() {
    AnalyticsTracker.trackButtonClicked('Basket', 'Continue to Checkout', 'button', '13', 'a');
    setLeaving(true);
    const isConfirmed = await confirmBasket();
    setLeaving(false);
    if (!isConfirmed || !getCartItems().length) return;
    reportCheckout();
    if (!isGuestUser()) return navigate('SinglePageCheckout');
    dispatch(fromCheckout(true));
    navigate('Login', { from: 'Checkout' });
  }
  return { isLeaving, checkOut: () => void checkOut() };
}
