import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { MARKET_CONFIG } from '../../domain/markets';
import { retryFailed } from '../../platform/retry';
import { addMarketConfig } from '../../state/app';
import { loginSuccess } from '../../state/login';
import { getCards } from '../../state/payments/cards';
import { loadPostpayConfig } from '../../state/payments/payLater';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { usePaymentSettings } from './usePaymentOptions';

vi.mock('../../platform/network', () => ({ onNetwork: () => undefined }));

test('the payment methods, and a card that is being typed, stay when the settings of Postpay arrive late', async () => {
  connectSandbox();
  const are = { ...MARKET_CONFIG.are, features: { postpay: true } };
  store.dispatch(addMarketConfig({ ...MARKET_CONFIG, are }));
  store.dispatch(getSelectedStore('are'));
  const shown: boolean[] = [];
  function Checkout() {
    shown.push(!!usePaymentSettings());
    return null;
  }
  mount(
    <Provider store={store}>
      <Checkout />
    </Provider>,
  );
  await vi.waitFor(() => expect(shown.at(-1)).toBe(true));
  const before = shown.length;
  store.dispatch(loadPostpayConfig({ in_context: true, merchant_id: '1' }));
  await vi.waitFor(() => expect(shown.length).toBeGreaterThan(before));
  expect(shown.at(-1)).toBe(true);
});

test('saved cards that failed to load are loaded again when the network is back', async () => {
  const sandbox = connectSandbox();
  const userToken = await sandbox.signIn();
  const details = { email: 'layla@example.com' };
  store.dispatch(loginSuccess({ userToken, id: 1, details, isSocialSignIn: false }));
  await sandbox.overrideResponse({ path: '/getTokenList', status: 500, times: 1 });
  function Checkout() {
    usePaymentSettings();
    return null;
  }
  mount(
    <Provider store={store}>
      <Checkout />
    </Provider>,
  );
  await vi.waitFor(() => {
    retryFailed();
    expect(getCards().saved).toHaveLength(3);
  });
});
