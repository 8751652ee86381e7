import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { listedProducts } from '../../domain/listing/products';
import { MARKET_CONFIG } from '../../domain/markets';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import { getCartCount, isBeingAdded } from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { useAddToBag } from './useAddToBag';

const sendEvent = vi.hoisted(() => vi.fn());
vi.mock('../../platform/sdk/wire', () => ({ sendEvent }));
vi.mock('react-native-safe-area-context', () => ({}));

startWorkflows([basketWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  openDialogs.set([]);
  sendEvent.mockClear();
});

function Host({ then }: { then: (host: ReturnType<typeof useAddToBag>) => void }) {
  then(useAddToBag());
  return null;
}

/** Adds a product `presses` times without a pause, and waits until the requests have ended. */
async function press(sku: string, quantity?: number, presses = 1) {
  const [product] = listedProducts(
    'en',
    'index',
  )([{ sku, title: 'Soap', final_price: 12.5, gtm: { 'gtm-main-sku': 'main', 'gtm-price': '12.50' } }]);
  renderToStaticMarkup(
    <Provider store={store}>
      <Host then={({ add }) => Array.from({ length: presses }, () => add(product, quantity))} />
    </Provider>,
  );
  await vi.waitFor(() => expect(isBeingAdded(sku)()).toBe(false));
}

const dialogTitles = () => openDialogs.get().map(({ title }) => title);
const reported = () =>
  sendEvent.mock.calls.flatMap(([, name, { event, parameters, properties }]) =>
    ['logEvent', 'trackEvent'].includes(name) ? [[event, parameters ?? properties]] : [],
  );

test('an added product is counted in the cart and reported, and presses during the request are ignored', async () => {
  const { sku } = showcase.plain;
  await press(sku, 2, 3);
  expect([getCartCount(), dialogTitles()]).toEqual([2, []]);
  expect(reported()).toEqual([
    [
      'add_to_cart',
      expect.objectContaining({
        value: 25,
        items: [expect.objectContaining({ item_id: 'main', item_variant: sku, price: 12.5, quantity: 2 })],
      }),
    ],
    ['Add to Cart', expect.objectContaining({ value: 12.5, productId: sku, quantity: 1 })],
  ]);
  await press(sku);
  expect(getCartCount()).toBe(3);
});

const { limited, discontinued, plain } = showcase;
test.each([
  ['in a quantity above its limit', limited.sku, limited.saleLimit + 1, undefined, ['Purchase limit cart']],
  ['that is no longer sold', discontinued.sku, 1, undefined, ['This product is no longer sold.']],
  ['whose request fails with status 500', plain.sku, 1, 500, ['Something went wrong']],
  ['whose request fails with status 503', plain.sku, 1, 503, ['Something went wrong']],
])('a product %s is not added or reported, and one message is shown', async (_, sku, qty, status, titles) => {
  if (status)
    await sandbox.overrideResponse({ path: status === 503 ? '/gateway/' : '/items', status, body: {} });
  await press(sku, qty);
  expect([dialogTitles(), reported(), getCartCount()]).toEqual([titles, [], 0]);
});
