import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { ADD_TO_CART_GUEST } from '../../api/basket';
import { acceptUnlessMessage, request } from '../../api/request';
import { MARKET_CONFIG } from '../../domain/markets';
import { t } from '../../i18n';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import {
  getCartItems,
  getCartTotal,
  getGuestUserCartId,
  getVoucherCode,
  isCartLoading,
  lineOf,
} from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { getSelectedStore } from '../../state/selection';
import { restored, store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { addToBag } from './add';
import { applyCode } from './codes';
import { reloadCart } from './load';
import { changeQuantity } from './quantity';
import { removeLine } from './removal';
import { syncBasket } from './sync';

startWorkflows([basketWatchers]);

const sold = products.filter(({ stock, promotion, saleLimit }) => stock > 20 && !promotion && !saleLimit);
const limited = products.find(({ stock, saleLimit, promotion }) => stock > 20 && saleLimit && !promotion)!;
const [first, second] = sold;

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('kwt'));
  openDialogs.set([]);
});

const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
const held = () => getCartItems().map(({ sku, qty }) => [sku, qty]);
const said = () => openDialogs.get().map(({ title }) => title);

test('two products that a guest adds at the same time go into one new cart, the newest first', async () => {
  expect(await Promise.all([addToBag(first.sku, 2), addToBag(second.sku)])).toEqual(['added', 'added']);
  await loaded();
  expect(held()).toEqual([
    [second.sku, 1],
    [first.sku, 2],
  ]);
  const created = (await sandbox.received('guest-carts')).filter(({ path }) => /guest-carts\/$/.test(path));
  expect(created).toHaveLength(1);
  const worth = first.prices.kwt.final * 2 + second.prices.kwt.final;
  expect(getCartTotal()?.base_grand_total).toBeCloseTo(worth, 3);
});

test("pressing the button twice quickly adds one unit, and the second press doesn't cancel the first", async () => {
  expect(await Promise.all([addToBag(first.sku), addToBag(first.sku)])).toEqual(['added', undefined]);
  await loaded();
  expect(held()).toEqual([[first.sku, 1]]);
});

test("the first addition doesn't wait for the number of a guest's new cart", async () => {
  await sandbox.overrideResponse({ path: 'guest-carts/\\w+$', method: 'GET', delay: 60_000 });
  expect(await addToBag(first.sku)).toBe('added');
  await vi.waitFor(() => expect(held()).toEqual([[first.sku, 1]]), 10_000);
});

test('a message says whether the purchase limit or the stock keeps a product from being added', async () => {
  expect(await addToBag(limited.sku, limited.saleLimit)).toBe('added');
  expect(await addToBag(limited.sku)).toBe('limitReached');
  expect(await addToBag(first.sku, first.stock + 1)).toBe('failed');
  await loaded();
  expect([held(), said()]).toEqual([
    [[limited.sku, limited.saleLimit]],
    [t('purchase_limit_cart'), `We have only ${first.stock} of this product left.`],
  ]);
});

test("if the response to an addition is lost, the app looks for the units in the cart and doesn't add them twice", async () => {
  const lost = { path: '/items$', status: 504, isLate: true, times: 1 };
  await addToBag(first.sku);
  await sandbox.overrideResponse(lost);
  expect([await addToBag(first.sku), said()]).toEqual(['added', []]);

  await sandbox.overrideResponse(lost);
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 504, times: 1 });
  expect([await addToBag(first.sku), said()]).toEqual(['failed', [t('something_went_wrong')]]);
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 3]]);

  await sandbox.overrideResponse({ ...lost, isLate: false });
  expect(await addToBag(first.sku)).toBe('failed');
  expect(await addToBag(first.sku, 2)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 5]]);
});

/** Adds more units. The shop does so, but neither its response arrives nor the cart in which the app looks for the units. */
async function addWithoutResponse(qty = 1) {
  await addToBag(first.sku);
  await loaded();
  await sandbox.overrideResponse({ path: '/items$', status: 504, isLate: true, times: 1 });
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 504, times: 1 });
  expect(await addToBag(first.sku, qty)).toBe('failed');
}

test.each([
  [1, 3],
  [3, 1],
])('when %i units are added without a response and then %i, only the latter count', async (lost, wanted) => {
  await addWithoutResponse(lost);
  expect(await addToBag(first.sku, wanted)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 1 + wanted]]);
});

test('once the basket has shown the unit of an addition without a response, the next addition adds another', async () => {
  await addWithoutResponse();
  await reloadCart();
  expect(held()).toEqual([[first.sku, 2]]);
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 3]]);
});

test('a unit that the shop adds only after the basket has loaded without it counts, too', async () => {
  await addToBag(first.sku);
  await loaded();
  await sandbox.overrideResponse({ path: '/items$', status: 504, times: 1 });
  expect(await addToBag(first.sku)).toBe('failed');
  await reloadCart();
  expect(held()).toEqual([[first.sku, 1]]);

  const { body } = (await sandbox.received('/items')).findLast(({ status }) => status === 504)!;
  const options = { session: undefined, method: 'POST', body } as const;
  await request(ADD_TO_CART_GUEST(getGuestUserCartId()), acceptUnlessMessage, options);
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 2]]);
});

test("a product that is in the cart as a free gift, too, isn't mistaken for that gift", async () => {
  await addToBag(showcase.withGift.sku);
  await loaded();
  const [{ sku, price }] = getCartItems();
  expect(price).toBe(0);
  await sandbox.overrideResponse({ path: '/items$', status: 504, isLate: true, times: 1 });
  expect(await addToBag(sku)).toBe('added');
  await loaded();

  removeLine(lineOf(sku)!);
  await addToBag(sku);
  await syncBasket();
  expect(lineOf(sku)?.qty).toBe(1);
});

test("a quantity chosen after a failed addition isn't mistaken for that addition: the next addition adds its unit", async () => {
  await addToBag(first.sku);
  await loaded();
  await sandbox.overrideResponse({ path: 'items$', status: 504, times: 1 });
  await sandbox.overrideResponse({ path: 'cartagrregator', status: 504, times: 1 });
  expect(await addToBag(first.sku)).toBe('failed');
  changeQuantity(getCartItems()[0], 2);
  await syncBasket();
  expect(await addToBag(first.sku)).toBe('added');
  await loaded();
  expect(held()).toEqual([[first.sku, 3]]);
});

test("a signed-in shopper's cart is created with the token of their session", async () => {
  const session = { userToken: 'nobody', logedInUserData: { id: 7 } };
  store.dispatch(restored({ LoginReducer: session }));
  expect(await addToBag(first.sku)).toBe('failed');
  const sent = await sandbox.received('carts/mine');
  expect(sent.map(({ path }) => path)).toEqual([expect.stringContaining('carts/mine/nobody')]);
});

test('a discount code with special characters reaches the shop unchanged', async () => {
  await addToBag(first.sku);
  await loaded();
  await applyCode('welcome10');
  expect(getVoucherCode()).toBe('WELCOME10');
  await expect(applyCode('../mine?a=1#b')).rejects.toMatchObject({ response: { status: 404 } });
  const [, sent] = await sandbox.received('/coupons/');
  expect(decodeURIComponent(sent.path.split('/').at(-1)!)).toBe('../mine?a=1#b');
});
