import { beforeEach, expect, test } from 'vitest';
import { showcase } from '../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../sandbox/connect';
import { locations } from '../../../sandbox/delivery/areas';
import { MARKET_CONFIG } from '../domain/markets';
import { firstShade, type ProductDetail } from '../domain/product/detail';
import { addMarketConfig } from '../state/app';
import { setDeliveryArea } from '../state/basket/cart';
import { startWorkflows } from '../state/engine';
import {
  fetchAnalyticProductDetails,
  fetchCrossUpSell,
  fetchProductDetails,
  getApplicableShippingMethods,
  getProduct,
  type KnownProduct,
} from '../state/product';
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

/** Waits until this is known of a product. */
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
  const answered = known(sku, ({ detail, hasFailed }) => detail ?? hasFailed);
  store.dispatch(fetchProductDetails({ productSKU: sku }));
  return answered;
}

const { plain, dear, shades, sizes, withGift, soldOut } = showcase;

test.each([
  ['plain', plain, { grouped_variants: [], isInStock: true }],
  ['of more than a thousand', dear, { final_price: dear.prices.are.final }],
  ['in shades', shades, { grouping_attribute_with_swatch: true }],
  ['in sizes', sizes, { grouping_attribute_with_swatch: false }],
  ['with a gift', withGift, { free_gift_promotion: { free_sku_code: expect.any(String) } }],
  ['sold out', soldOut, { isInStock: false, stock: 0 }],
])('a product %s is read as the page needs it', async (_, product, expected) => {
  const { detail } = await load(product);
  expect(detail).toMatchObject({ sku: product.sku, title: product.title.en, ...expected });
  expect(detail?.teaserImages).toHaveLength(product.images.length);
  expect(firstShade(detail!)?.sku).toBe(product === shades ? shades.sku : undefined);
});

test('each page has its own product, whichever answer comes last; one that fails keeps what it had', async () => {
  await sandbox.order({ path: plain.sku, delay: 50, times: 1 });
  const [first, second] = await Promise.all([load(plain), load(dear)]);
  expect([first.detail?.sku, second.detail?.sku]).toEqual([plain.sku, dear.sku]);

  await sandbox.order({ path: plain.sku, status: 500, times: 1 });
  const failed = known(plain.sku, ({ hasFailed }) => hasFailed);
  store.dispatch(fetchProductDetails({ productSKU: plain.sku }));
  expect(await failed).toEqual({ ...first, hasFailed: true });
});

test('the outside services hear of a product in English', async () => {
  const product = await new Promise<ProductDetail>((onSuccess) =>
    store.dispatch(fetchAnalyticProductDetails({ productSKU: plain.sku, onSuccess })),
  );
  expect(product.title).toBe(plain.title.en);
});

test('what belongs to a product comes at once, without what fails', async () => {
  await load(plain);
  await sandbox.order({ path: 'linked', status: 500, times: 1 });
  const others = async () => {
    const before = getProduct(plain.sku)()?.others;
    const answered = known(plain.sku, (product) => product.others !== before);
    store.dispatch(fetchCrossUpSell({ productSKU: plain.sku }));
    return Object.entries((await answered).others!).flatMap(([kind, items]) => (items?.length ? kind : []));
  };
  expect(await others()).not.toContain('related');
  expect(await others()).toEqual(expect.arrayContaining(['related', 'upsell', 'crosssell']));
});

test('a product goes to the chosen area in the ways that reach it', async () => {
  await load(plain);
  const reem = locations.are.find(({ sameDay, express }) => sameDay && !express)!;
  store.dispatch(setDeliveryArea({ location_id: reem.id, parent_id: reem.parent }));
  const answered = known(plain.sku, ({ shippingMethods }) => shippingMethods);
  store.dispatch(getApplicableShippingMethods({ productSKU: plain.sku }));
  const open = (await answered).shippingMethods!.filter(({ available }) => available);
  expect(open.map(({ carrier_code }) => carrier_code)).toEqual(['STANDARD', 'SAMEDAY']);
});
