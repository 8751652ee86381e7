import { useEffect } from 'react';
import { useLoad } from '../../components/useLoad';
import { useFocusEffect, useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { fetchUserInfo } from '../../services/account';
import { identify } from '../../services/analytics/customerData';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { findOwnCardIfStatus, refreshCard } from '../../services/loyalty/membership';
import { reportOrderHistory } from '../../services/orders/purchases';
import { ScreenNames } from '../../services/analytics/screenNames';
import { getCustomer } from '../../state/account';
import { useAppSelector } from '../../state/hooks';
import { getCustomerId, isGuestUser } from '../../state/login';
import { hasOrvi } from '../../state/market';
import { orElse } from '../../platform/failures';

const NAME = ScreenNames.MyAccountPage;

/** Reloads the customer; null for a guest. */
async function refresh() {
  if (isGuestUser()) return null;
  const customer = await fetchUserInfo();
  void identify(customer);
  return customer;
}

function reportOrders() {
  const id = getCustomerId();
  if (id) void reportOrderHistory(id).catch(orElse(undefined));
}

export function useAccount() {
  const navigation = useNavigation();
  const page = useLoad(refresh);
  const { id } = useAppSelector(getCustomer);

  useEffect(() => {
    if (id && hasOrvi()) findOwnCardIfStatus('none');
  }, [id]);
  useEffect(() => callDYPageViewEvent('MyAccount', 'OTHER'), []);
  useFocusEffect(() => {
    AnalyticsTracker.trackScreenView(NAME);
    AnalyticsTracker.trackAccountPreview(NAME);
    reportOrders();
  });

  const open = (route: 'Login' | 'Register', button: string, id: string) => () => {
    AnalyticsTracker.trackButtonClicked(NAME, button, 'button', id, 'a');
    navigation.navigate(route);
  };
  return {
    page: {
      ...page,
      load() {
        page.load();
        if (hasOrvi()) refreshCard();
        reportOrders();
      },
    },
    openSettings: () => navigation.navigate('Settings'),
    signIn: open('Login', 'Sign In', '02'),
    register: open('Register', 'Create new account', '03'),
  };
}
