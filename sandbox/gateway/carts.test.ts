import { beforeEach, expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { products, promotions, type Product, type Promotion } from '../catalogue';
import { createCaller } from './caller';
import { priceCart } from './cartRules';

let call = createCaller();
beforeEach(() => {
  call = createCaller();
});

const plain = (product: Product) => !product.promotion && product.stock > 20;
const [first, second] = products.filter((product) => plain(product) && !product.saleLimit);
const limited = products.find((product) => plain(product) && product.saleLimit > 1)!;

async function guestCart() {
  const { data: id } = await call('POST', 'rest/V1/guest-carts/');
  const add = (sku: string, qty: number) =>
    call('POST', `rest/V1/guest-carts/${id}/items`, { cart_item: { sku, qty, quote_id: id } });
  const whole = async () =>
    (await call('POST', 'rest/V1/carts/mine/items/cartagrregator', { cart_id: null, guestToken: id })).data;
  return { id, add, whole };
}

test('a guest fills a cart, changes it, takes a coupon and empties it', async () => {
  const cart = await guestCart();
  await cart.add(first.sku, 2);
  await cart.add(second.sku, 1);
  await cart.add(second.sku, 1);
  const { items, cartTotal } = await cart.whole();
  expect(items.map(({ sku, qty }: { sku: string; qty: number }) => [sku, qty])).toEqual([
    [first.sku, 2],
    [second.sku, 2],
  ]);
  const worth = (first.prices.kwt.final + second.prices.kwt.final) * 2;
  expect(cartTotal.base_grand_total).toBeCloseTo(worth, 3);

  const [line, other] = items;
  const change = { cart_item: { quote_id: line.quote_id, item_id: line.item_id, qty: 1 } };
  await call('POST', `rest/V1/guest-carts/${line.quote_id}/items`, change);
  await call('DELETE', `rest/V1/guest-carts/${cart.id}/items/${other.item_id}`);
  expect((await call('PUT', `rest/V1/guest-carts/${cart.id}/coupons/NOSUCHCODE`)).status).toBe(404);
  expect((await call('PUT', `rest/V1/guest-carts/${cart.id}/coupons/welcome10`)).status).toBe(200);

  const { data: totals } = await call('GET', `rest/V1/guest-carts/${cart.id}/totals`);
  expect(totals).toMatchObject({ items_qty: 1, coupon_code: 'WELCOME10', base_currency_code: 'KWD' });
  expect(totals.base_grand_total).toBeCloseTo(first.prices.kwt.final * 0.9, 3);
});

test('a cart holds no more than the shop has and sells to one shopper', async () => {
  const cart = await guestCart();
  expect(await cart.add(first.sku, first.stock + 1)).toMatchObject({ status: 400 });
  await cart.add(limited.sku, limited.saleLimit);
  // Over the limit the back end says so in a success.
  expect(await cart.add(limited.sku, 1)).toEqual({ status: 200, data: { message: expect.any(String) } });
  expect((await cart.whole()).items).toMatchObject([{ sku: limited.sku, qty: limited.saleLimit }]);
});

test('a cart opens only to its shopper', async () => {
  const { id, add } = await guestCart();
  await add(first.sku, 1);
  const { data: record } = await call('GET', `rest/V1/guest-carts/${id}`);
  const credentials = { username: 'layla@example.com', password: 'Sandbox1!' };
  const { data: token } = await call('POST', 'rest/V1/integration/customer/token', credentials);
  const signedIn = { Authorization: `Bearer ${token}` };

  expect(await call('GET', `rest/V1/guest-carts/${record.id}`)).toMatchObject({
    status: 404,
    data: { parameters: { fieldName: 'cartId' } },
  });
  expect((await call('GET', 'rest/V1/carts/mine/totals')).status).toBe(401);
  expect((await call('GET', 'rest/V1/carts/mine/totals', undefined, signedIn)).status).toBe(404);

  expect((await call('POST', `rest/V1/carts/mine/${token}`)).data).toEqual(expect.any(Number));
  const merge = `rest/V1/cart-merge/customer-id/1/active-quote/${id}/store-id/12`;
  expect((await call('PUT', merge, {})).status).toBe(401);
  expect((await call('PUT', merge, {}, signedIn)).status).toBe(200);
  expect((await call('GET', 'rest/V1/carts/mine/totals', undefined, signedIn)).data.items_qty).toBe(1);
});

test('the gateway wants the key of its environment, and takes addresses as the app makes them', async () => {
  const { dev } = development.gatewayKeys;
  expect((await call('POST', 'rest/V1/guest-carts/', undefined, { dexkey: dev })).status).toBe(403);
  expect((await call('POST', '/rest/V1/guest-carts')).status).toBe(200);
  expect((await call('POST', 'rest/kwt_en/V1/guest-carts/')).status).toBe(200);
  const emptyId = await call('POST', 'rest/V1/guest-carts//items', { cart_item: { sku: first.sku, qty: 1 } });
  expect(emptyId).toMatchObject({ status: 404, data: { parameters: { fieldName: 'cartId' } } });
});

const soldIn = (promotion: Promotion) =>
  products.filter((product) => product.promotion === promotion && product.stock > 5);
const offer = (matches: (promotion: Promotion) => boolean) => promotions.find(matches)!;
const buyTwo = offer((promotion) => promotion.kind === 'buyget' && promotion.buy === 2);
const pair = offer((promotion) => promotion.kind === 'percent' && promotion.from === 2);
const gift = offer((promotion) => promotion.kind === 'gift');

test.each([
  ['two of three', buyTwo, 2, () => 0],
  ['three of three', buyTwo, 3, (price: number) => price],
  ['one of a pair', pair, 1, () => 0],
  ['a pair', pair, 2, (price: number) => (price * 2 * 20) / 100],
])('an offer takes effect once its number is reached: %s', (_, promotion, qty, off) => {
  const [product] = soldIn(promotion);
  const { discount, rules } = priceCart({ market: 'are', lines: [{ id: 1, sku: product.sku, qty }] });
  const expected = off(product.prices.are.final);
  expect(discount).toBeCloseTo(expected, 2);
  expect(rules.map(({ id }) => id)).toEqual(expected ? [promotion.id] : []);
});

test('a gift comes as a line of its own that costs nothing', () => {
  const [product] = soldIn(gift);
  const { lines, total } = priceCart({ market: 'are', lines: [{ id: 1, sku: product.sku, qty: 2 }] });
  expect(lines).toMatchObject([{ sku: product.sku }, { qty: 1, isGift: true }]);
  expect(total).toBeCloseTo(product.prices.are.final * 2, 2);
});
