import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';

vi.mock('react-native-safe-area-context', () => ({}));
afterEach(() => vi.unstubAllEnvs());

/** The ways to pay that the checkout lists when the shop offers Apple Pay and cash. */
async function waysToPay() {
  const { usePaymentOptions } = await import('brisalde/screens/checkout/usePaymentOptions');
  const { store } = await import('brisalde/state/store');
  const settings = { names: [], tabby: false, postpay: undefined };
  const offered = ['checkout_com_upapi_applepay', 'cashondelivery'].map((code) => ({ code, title: code }));
  const Ways = () =>
    usePaymentOptions(settings, offered, 100, true)
      ?.options.map(({ code }) => code)
      .join();
  return renderToStaticMarkup(
    <Provider store={store}>
      <Ways />
    </Provider>,
  );
}

const shop = 'https://gateway.shop.example/';

test.each([
  ['the sandbox', 'android', undefined, 'Biometrics', 'cashondelivery'],
  ['the sandbox', 'ios', undefined, 'Face ID', 'checkout_com_upapi_applepay,cashondelivery'],
  ['the shop’s own gateway', 'android', shop, undefined, 'cashondelivery'],
  ['the shop’s own gateway', 'ios', shop, undefined, 'cashondelivery'],
])(
  'a browser with %s offers the right biometric sensor and payment methods for %s',
  async (_, phone, gateway, sensor, ways) => {
    vi.resetModules();
    vi.stubEnv('EXPO_PUBLIC_GATEWAY_PROD', gateway);
    vi.doMock(import('brisalde/platform/device'), async (original) => ({
      ...(await original()),
      IS_IOS: phone === 'ios',
      IS_ANDROID: phone === 'android',
    }));
    await (await import('.')).applyBrand();
    const { biometricKind } = await import('brisalde/platform/biometrics');
    expect([await biometricKind(), await waysToPay()]).toEqual([sensor, ways]);
  },
);
