import { getSelectedStore } from 'brisalde/state/selection';
import { store } from 'brisalde/state/store';
import { expect, test, vi } from 'vitest';

const opened = vi.hoisted(() => vi.fn());
vi.mock('brisalde/platform/browser', () => ({ openInAppBrowser: opened }));
vi.mock('react-native-safe-area-context', () => ({}));

test('a relative link opens the web shop of the current market', async () => {
  vi.stubEnv('EXPO_PUBLIC_SHOP', 'are=https://www.shop.ae|shop_ae,kwt=https://www.shop.com.kw|shop_kw');
  const { applyBrand } = await import('.');
  const { followPageLink } = await import('brisalde/services/pageLinks');
  await applyBrand();
  for (const market of ['are', 'kwt'] as const) {
    store.dispatch(getSelectedStore(market));
    followPageLink('/en/careers');
  }
  expect(opened.mock.calls).toEqual([
    ['https://www.shop.ae/en/careers'],
    ['https://www.shop.com.kw/en/careers'],
  ]);
});
