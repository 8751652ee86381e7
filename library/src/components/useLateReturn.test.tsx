import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { marketRecord } from '../../../sandbox/markets';
import { mount } from '../../../scripts/mount';
import { ScreenProvider } from '../navigation';
import { changeAppState } from '../platform/appState.web';
import { useBasket } from '../screens/basket/useBasket';
import { useMyOrders } from '../screens/orders/useMyOrders';
import { useOrderDetails } from '../screens/orders/useOrderDetails';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { loginSuccess } from '../state/login';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { basketWatchers } from '../workflows/basket/cart';
import { loyaltyWatchers } from '../workflows/loyalty';
import { orderWatchers } from '../workflows/orders';
import { useMembership } from './loyalty/useMembership';
import { useLateReturn } from './useLateReturn';

vi.mock('../platform/network', () => ({ onNetwork: () => undefined }));

startWorkflows([basketWatchers, loyaltyWatchers, orderWatchers]);

test.each([
  ['basket', useBasket, '/cartagrregator'],
  ['list of orders', useMyOrders, '/user/orders'],
  ['order', useOrderDetails, '/orders/7/'],
  ['loyalty card', useMembership, '/tkr-points-balance/'],
])('an open %s is loaded again when the shopper returns to the app after hours', async (_, usePage, path) => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const email = 'omar@example.com';
  const userToken = await sandbox.signIn(email);
  store.dispatch(loginSuccess({ userToken, id: 2, details: { email }, isSocialSignIn: false }));
  function Page() {
    usePage();
    return null;
  }
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation, route: { name: '', params: { orderID: 7 } } }}>
        <Page />
      </ScreenProvider>
    </Provider>,
  );
  const requests = () => sandbox.received(path);
  await vi.waitFor(async () => expect(await requests()).toMatchObject([{ status: expect.any(Number) }]));
  changeAppState('background');
  changeAppState('active');
  expect(await requests()).toHaveLength(1);

  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  changeAppState('background');
  vi.setSystemTime(Date.now() + 3 * 60 * 60_000);
  changeAppState('background'); // The second report of an iPhone.
  changeAppState('active');
  await vi.waitFor(async () => expect(await requests()).toHaveLength(2));
});

test('a page below another one is loaded again when the shopper goes back to it', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const reload = vi.fn();
  const isFocused = vi.fn(() => false);
  const on = vi.fn((_event: string, _listener: () => void) => () => {});
  function Page() {
    useLateReturn(reload);
    return null;
  }
  mount(
    <ScreenProvider value={{ navigation: { isFocused, on } as never, route: { name: '', params: {} } }}>
      <Page />
    </ScreenProvider>,
  );
  await vi.waitFor(() => expect(on).toHaveBeenCalled());
  changeAppState('background');
  vi.setSystemTime(Date.now() + 3 * 60 * 60_000);
  changeAppState('active');
  expect(reload).not.toHaveBeenCalled();
  isFocused.mockReturnValue(true);
  const goBack = on.mock.calls[0][1];
  goBack();
  goBack();
  expect(reload).toHaveBeenCalledOnce();
});
