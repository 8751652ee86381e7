import { beforeEach, expect, test } from 'vitest';
import { showcase } from '../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { firstShade } from '../domain/product/detail';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { fetchProductDetails, getProduct, type KnownProduct } from '../state/product';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { productWatchers } from './product';

startWorkflows([productWatchers]);

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
});

/** Resolves with the product as soon as `isThere` accepts it. */
const known = (sku: string, isThere: (product: KnownProduct) => unknown) =>
  new Promise<KnownProduct>((resolve) => {
    const look = () => {
      const product = getProduct(sku)();
      if (!product || !isThere(product)) return;
      stop();
      resolve(product);
    };
    const stop = store.subscribe(look);
  });

async function load({ sku }: { sku: string }) {
  const answered = known(sku, ({ detail, failure }) => detail ?? failure);
  store.dispatch(fetchProductDetails({ productSKU: sku }));
  return answered;
}

const { plain, expensive, shades, sizes, withGift, soldOut } = showcase;

test.each([
  ['without variants', plain, { grouped_variants: [], isInStock: true }],
  ['with a price above a thousand', expensive, { final_price: expensive.prices.are.final }],
  ['in shades', shades, { grouping_attribute_with_swatch: true }],
  ['in sizes', sizes, { grouping_attribute_with_swatch: false }],
  ['with a gift', withGift, { free_gift_promotion: { free_sku_code: expect.any(String) } }],
  ['that is sold out', soldOut, { isInStock: false, stock: 0 }],
])('the details of a product %s are read from the response', async (_, product, expected) => {
  const { detail } = await load(product);
  expect(detail).toMatchObject({ sku: product.sku, title: product.title.en, ...expected });
  expect(detail?.teaserImages).toHaveLength(product.images.length);
  expect(firstShade(detail!)?.sku).toBe(product === shades ? shades.sku : undefined);
});

test('each product gets its own response, whichever arrives first, and a failed reload keeps the loaded details', async () => {
  await sandbox.overrideResponse({ path: plain.sku, delay: 50, times: 1 });
  const [first, second] = await Promise.all([load(plain), load(expensive)]);
  expect([first.detail?.sku, second.detail?.sku]).toEqual([plain.sku, expensive.sku]);

  await sandbox.overrideResponse({ path: plain.sku, status: 500, times: 1 });
  const failed = known(plain.sku, ({ failure }) => failure);
  store.dispatch(fetchProductDetails({ productSKU: plain.sku }));
  expect(await failed).toEqual({ ...first, failure: { status: 500 } });
});
