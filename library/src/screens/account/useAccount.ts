import { useEffect } from 'react';
import { useLoad } from '../../components/useLoad';
import { useFocus, useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { fetchUserInfo } from '../../services/account';
import { identify } from '../../services/analytics/customerData';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { findMissingCard } from '../../services/loyalty/membership';
import { reportOrderHistory } from '../../services/orders/purchases';
import { ScreenNames } from '../../services/analytics/screenNames';
import { isGuestUser } from '../../state/login';
import { hasOrvi } from '../../state/market';

const NAME = ScreenNames.MyAccountPage;

/** Reloads the customer; null for a guest. */
async function refresh() {
  if (isGuestUser()) return null;
  const customer = await fetchUserInfo();
  if (hasOrvi()) findMissingCard();
  void identify(customer);
  void reportOrderHistory(customer.id).catch(() => undefined);
  return customer;
}

export function useAccount() {
  const navigation = useNavigation();
  const page = useLoad(refresh);

  useEffect(() => callDYPageViewEvent('MyAccount', 'OTHER'), []);
  useFocus(() => {
    AnalyticsTracker.trackScreenView(NAME);
    AnalyticsTracker.trackAccountPreview(NAME);
  });

  const open = (route: 'Login' | 'Register', button: string, id: string) => () => {
    AnalyticsTracker.trackButtonClicked(NAME, button, 'button', id, 'a');
    navigation.navigate(route);
  };
  return {
    page,
    openSettings: () => navigation.navigate('Settings'),
    signIn: open('Login', 'Sign In', '02'),
    register: open('Register', 'Create new account', '03'),
  };
}
