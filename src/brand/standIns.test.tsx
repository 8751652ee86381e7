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

/** Whether the sign-in page has buttons for accounts of other services. */
async function hasOtherAccounts() {
  const { OtherAccounts } = await import('brisalde/components/login/OtherAccounts');
  return renderToStaticMarkup(<OtherAccounts signInBy={async () => {}} />) !== '';
}

const shop = 'https://gateway.shop.example/';

test.each([
  ['the sandbox', 'android', undefined, ['Biometrics', 'cashondelivery', true]],
  ['the sandbox', 'ios', undefined, ['Face ID', 'checkout_com_upapi_applepay,cashondelivery', true]],
  ['the shop’s own gateway', 'android', shop, [undefined, 'cashondelivery', false]],
  ['the shop’s own gateway', 'ios', shop, [undefined, 'cashondelivery', false]],
])(
  'a browser with %s offers the right biometric sensor, payment methods and ways to sign in for %s',
  async (_, phone, gateway, offered) => {
    vi.resetModules();
    vi.stubEnv('EXPO_PUBLIC_GATEWAY_PROD', gateway);
    vi.doMock(import('brisalde/platform/device'), async (original) => ({
      ...(await original()),
      IS_IOS: phone === 'ios',
      IS_ANDROID: phone === 'android',
    }));
    await (await import('.')).applyBrand();
    const { biometricKind } = await import('brisalde/platform/biometrics');
    expect([await biometricKind(), await waysToPay(), await hasOtherAccounts()]).toEqual(offered);
  },
);
