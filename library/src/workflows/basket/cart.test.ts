import { beforeEach, expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { MARKET_CONFIG } from '../../domain/markets';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import {
  AddToCartActions,
  AddToCartActionsV1,
  fetchCartData,
  GetAddDiscountData,
  getCartItems,
  getCartTotal,
  getGuestUserCartId,
  getVoucherCode,
  hasCartFailed,
  isCartLoading,
  loadGuestCartId,
  setCartData,
  updateQuantity,
} from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { restored, store } from '../../state/store';
import { basketWatchers } from './cart';

startWorkflows([basketWatchers]);

const sold = products.filter(({ stock, promotion, saleLimit }) => stock > 20 && !promotion && !saleLimit);
const limited = products.find(({ stock, saleLimit, promotion }) => stock > 20 && saleLimit && !promotion)!;
const [first, second] = sold;

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  vi.useRealTimers();
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('kwt'));
  openDialogs.set([]);
});

/** Adds a product and waits for the outcome: nothing, the shop's refusal, or the failure. */
const add = (sku: string, qty = 1) =>
  new Promise<unknown>((resolve) => {
    store.dispatch(AddToCartActions({ selectedVarient: { sku }, qty, onSuccess: resolve, onError: resolve }));
  });
/** A customer's cart takes a second. */
const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
const held = () => getCartItems().map(({ sku, qty }) => [sku, qty]);

test('two products that a guest adds at once lie in one new cart, the newest first', async () => {
  expect(await Promise.all([add(first.sku, 2), add(second.sku)])).toEqual([undefined, undefined]);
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

test('what the shop refuses, and why, reaches whoever added it', async () => {
  expect(await add(limited.sku, limited.saleLimit)).toBeUndefined();
  expect(await add(limited.sku)).toEqual(expect.any(String));
  expect(await add(first.sku, first.stock + 1)).toMatchObject({ response: { status: 400 } });
  await loaded();
  expect(held()).toEqual([[limited.sku, limited.saleLimit]]);
});

test('an add without an answer fails once, and the basket shows what the shop holds', async () => {
  await add(first.sku);
  await loaded();
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', async (address: string, init?: RequestInit) => {
    const answer = await fetchIt(address, init);
    if (address.endsWith('/items')) throw new Error('Network request failed');
    return answer;
  });
  expect(await add(second.sku)).toBeInstanceOf(Error);
  await vi.waitFor(() => expect(held()).toHaveLength(2));
});

test('an expired cart is replaced, its lines go, and the shopper is told', async () => {
  store.dispatch(loadGuestCartId({ data: 'gone' }));
  const line = { item_id: 1, quote_id: 'gone', sku: 'old', qty: 1, price: 1, itemData: {} };
  store.dispatch(setCartData({ cartId: 'gone', items: [line] }));
  expect(await add(first.sku)).toBeUndefined();
  await loaded();
  expect(held()).toEqual([[first.sku, 1]]);
  expect(openDialogs.get()).toHaveLength(1);

  store.dispatch(loadGuestCartId({ data: 'gone' }));
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId(), openDialogs.get().length]).toEqual([[], '', 2]);
});

test('a load that fails keeps the lines; a newer one ends the loading of both', async () => {
  await add(first.sku);
  await loaded();
  await sandbox.order({ path: 'cartagrregator', status: 500, times: 1 });
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), hasCartFailed()]).toEqual([[[first.sku, 1]], true]);

  await sandbox.order({ path: 'cartagrregator', delay: 200, times: 1 });
  const onSuccess = vi.fn();
  store.dispatch(fetchCartData({ onSuccess }));
  store.dispatch(fetchCartData({ onSuccess }));
  await loaded();
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect([isCartLoading(), hasCartFailed(), onSuccess.mock.calls.length]).toEqual([false, false, 1]);
});

test("a signed-in shopper's cart goes by the session", async () => {
  const session = { userToken: 'nobody', logedInUserData: { id: 7 } };
  store.dispatch(restored({ LoginReducer: session }));
  expect(await add(first.sku)).toMatchObject({ response: { status: 401 } });
  const sent = await sandbox.received('carts/mine');
  expect(sent.map(({ path }) => path)).toEqual([expect.stringContaining('carts/mine/nobody')]);
});

test('a variant goes by its parent and the options that make it', async () => {
  const selectedVarient = {
    sku: 'P-1',
    parent_sku: 'P',
    attributes: [
      { key: 'size', value: 'M' },
      { key: 'color', value: 'Rose' },
      { key: 'brand', value: 'Any' },
    ],
    configurable_values: [
      { attribute_code: 'attr_size', value: '12' },
      { attribute_code: 'attr_color', value: 34 },
    ],
  };
  await sandbox.order({
    path: 'products/attributes',
    body: { items: [{ attribute_code: 'size', attribute_id: 5 }] },
  });
  await new Promise((resolve) => {
    store.dispatch(AddToCartActionsV1({ selectedVarient, qty: 1, onSuccess: resolve, onError: resolve }));
  });
  const [{ body }] = await sandbox.received('/items');
  const configurable_item_options = [
    { option_id: 5, option_value: 12 },
    { option_id: 278, option_value: 34 },
  ];
  expect(body).toMatchObject({
    cart_item: { sku: 'P', product_option: { extension_attributes: { configurable_item_options } } },
  });
});

test('a code reaches the shop whole, whatever it consists of', async () => {
  await add(first.sku);
  await loaded();
  const use = (code: string) =>
    new Promise<unknown>((onError) => {
      store.dispatch(GetAddDiscountData({ code, onSuccess: () => onError('used'), onError }));
    });
  expect(await use('welcome10')).toBe('used');
  expect(getVoucherCode()).toBe('WELCOME10');
  expect(await use('../mine?a=1#b')).toMatchObject({ response: { status: 404 } });
  const [, sent] = await sandbox.received('/coupons/');
  expect(decodeURIComponent(sent.path.split('/').at(-1)!)).toBe('../mine?a=1#b');
});

test("of two changes to one line the newer counts, another line's goes its own way", async () => {
  await Promise.all([add(first.sku), add(second.sku)]);
  await loaded();
  const [a, b] = getCartItems();
  const told: string[] = [];
  const change = (line: typeof a, qty: number, name: string) =>
    store.dispatch(
      updateQuantity({
        line,
        qty,
        onSuccess: () => told.push(name),
        onError: () => told.push(`no ${name}`),
      }),
    );
  change(a, 2, 'older');
  change(b, 9999, 'other');
  change(a, 3, 'newer');
  await vi.waitFor(() => expect(told.toSorted()).toEqual(['newer', 'no other']));
});

/** Lets the shop do as asked, but lose its answer. */
function loseAnswer(address: string) {
  const fetchIt = globalThis.fetch;
  vi.stubGlobal('fetch', async (asked: string, init?: RequestInit) => {
    const answer = await fetchIt(asked, init);
    if (!asked.includes(address)) return answer;
    vi.stubGlobal('fetch', fetchIt);
    throw new Error('Network request failed');
  });
}

test.each([
  ['at once', () => {}],
  ['at the second try', () => sandbox.order({ path: 'cart/sync', status: 500, times: 1 })],
  ['though nobody heard of it', () => loseAnswer('cart/sync')],
])("a guest's bag goes into the cart of who has signed in %s, and only once", async (_, happen) => {
  await add(second.sku, 2);
  await loaded();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  await happen();
  store.dispatch(fetchCartData());
  await loaded();
  store.dispatch(fetchCartData());
  await loaded();
  expect([held(), getGuestUserCartId()]).toEqual([[[second.sku, 2]], '']);
});
