import { beforeEach, expect, test } from 'vitest';
import { development } from '../../src/config/development';
import { products, promotions, type Product, type Promotion } from '../catalogue';
import { showcase } from '../catalogue/showcase';
import { createCaller } from './caller';
import { priceCart } from './cartRules';
import { staffCards } from './coupons';

let call = createCaller();
beforeEach(() => {
  call = createCaller();
});

const plain = (product: Product) => !product.promotion && product.stock > 20;
const [first, second] = products.filter((product) => plain(product) && !product.saleLimit);
const { limited, limitedShades } = showcase;

async function guestCart() {
  const { data: id } = await call('POST', 'rest/V1/guest-carts/');
  const add = (sku: string, qty: number) =>
    call('POST', `rest/V1/guest-carts/${id}/items`, { cart_item: { sku, qty, quote_id: id } });
  const whole = async () =>
    (await call('POST', 'rest/V1/carts/mine/items/cartagrregator', { cart_id: null, guestToken: id })).data;
  return { id, add, whole };
}

/** The response to an addition that exceeds a product's purchase limit. */
const refusalBy = (limit: number) => ({ message: expect.any(String), parameters: [limit] });

test('a guest can add products to a cart, change a quantity, remove a line and use a coupon', async () => {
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

/** Signs in a customer who has a cart, and returns the headers of her requests. */
async function customer() {
  const credentials = { username: 'layla@example.com', password: 'Sandbox1!' };
  const { data: token } = await call('POST', 'rest/V1/integration/customer/token', credentials);
  const { data: id } = await call('POST', `rest/V1/carts/mine/${token}`);
  return { id, headers: { Authorization: `Bearer ${token}` } };
}

interface Line {
  item_id: number;
  sku: string;
  qty: number;
  price_incl_tax: number;
  discount_amount: number;
  extension_attributes: { plr_card_applicable: string };
}

test('a cart holds no more units than are in stock, and no more than the purchase limit', async () => {
  const cart = await guestCart();
  expect(await cart.add(first.sku, first.stock + 1)).toMatchObject({ status: 400 });
  await cart.add(limited.sku, limited.saleLimit);
  // Over the limit the response is a success with a message.
  expect(await cart.add(limited.sku, 1)).toEqual({ status: 200, data: refusalBy(limited.saleLimit) });
  expect((await cart.whole()).items).toMatchObject([{ sku: limited.sku, qty: limited.saleLimit }]);
});

test("a guest's cart opens only by its masked id, a customer's cart only with the token of the session", async () => {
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
  const merge = `rest/V1/cart-merge/customer-id/1/active-quote/${record.id}/store-id/12`;
  expect((await call('PUT', merge, {})).status).toBe(401);
  expect((await call('PUT', merge, {}, signedIn)).status).toBe(200);
  expect((await call('GET', 'rest/V1/carts/mine/totals', undefined, signedIn)).data.items_qty).toBe(1);
});

test('the purchase limit of a product applies to all its colours together, also when carts are merged', async () => {
  const { saleLimit, variants } = limitedShades;
  const [one, other] = variants.filter(({ stock }) => stock > saleLimit);
  const guest = await guestCart();
  await guest.add(one.sku, saleLimit);
  expect((await guest.add(other.sku, 1)).data).toEqual(refusalBy(saleLimit));

  const { id, headers } = await customer();
  const line = { cart_item: { sku: other.sku, qty: 1, quote_id: id } };
  await call('POST', 'rest/V1/carts/mine/items', line, headers);
  const { data: record } = await call('GET', `rest/V1/guest-carts/${guest.id}`);
  await call('PUT', `rest/V1/cart-merge/customer-id/1/active-quote/${record.id}/store-id/12`, {}, headers);
  const { data: totals } = await call('GET', 'rest/V1/carts/mine/totals', undefined, headers);
  expect(totals.items_qty).toBe(saleLimit);
  expect((await guest.add(first.sku, 1)).status).toBe(404);
});

test("synchronising after a sign-in moves the lines of the guest's cart to the customer's cart", async () => {
  const { headers } = await customer();
  const guest = await guestCart();
  await guest.add(first.sku, 2);
  const { data: record } = await call('GET', `rest/V1/guest-carts/${guest.id}`);
  const { data } = await call('POST', 'rest/V1/cart/sync/Agrregator', { cart_id: record.id }, headers);
  expect(data.cart).toMatchObject({ items: [{ sku: first.sku, qty: 2 }], cartTotal: { items_qty: 2 } });
});

test('a colour can be added to the cart by the id of its option instead of its SKU', async () => {
  const { sku: parent, variants } = showcase.shades;
  const { data } = await call('GET', `en/rest/v1/skus/product-list?skus=${variants[3].sku}`);
  const [{ value }] = data[0].configurable_values;
  const options = [{ option_id: 278, option_value: Number(value) }];
  const { id, whole } = await guestCart();
  await call('POST', `rest/V1/guest-carts/${id}/items`, {
    cart_item: {
      sku: parent,
      qty: 1,
      quote_id: id,
      product_option: { extension_attributes: { configurable_item_options: options } },
    },
  });
  expect((await whole()).items).toMatchObject([{ sku: variants[3].sku }]);
});

test('requests to an expired cart are refused with the reason, and a new cart has another id', async () => {
  const guest = await guestCart();
  const { headers } = await customer();
  await call('DELETE', '/_sandbox/carts');
  expect(await guest.add(first.sku, 1)).toMatchObject({ data: { parameters: { fieldName: 'cartId' } } });
  expect(await guest.whole()).toMatchObject({ parameters: { fieldName: 'cartId' } });
  const load = await call('POST', 'rest/V1/carts/mine/items/cartagrregator', { cart_id: null }, headers);
  expect(load.data).toEqual({ message: 'Current customer does not have an active cart.' });
  expect((await guestCart()).id).not.toBe(guest.id);
});

test.each(['are', 'kwt'])('the totals match the lines in a cart with every notice: %s', async (market) => {
  const { data: cart } = await call('POST', '/_sandbox/carts', { market });
  const path = `rest/V1/guest-carts/${cart.masked_quote_id}/totals`;
  const { data: totals } = await call('GET', path, undefined, { market });
  const lines: Line[] = totals.items;
  const sum = (of: (line: Line) => number) => lines.reduce((all, line) => all + of(line), 0);
  expect(lines).toHaveLength(10);
  expect(totals.subtotal_incl_tax).toBeCloseTo(
    sum(({ price_incl_tax: price, qty }) => price * qty),
    3,
  );
  expect(-totals.discount_amount).toBeCloseTo(
    sum((line) => line.discount_amount),
    3,
  );
  expect(totals.base_grand_total).toBeCloseTo(totals.subtotal_incl_tax + totals.discount_amount, 3);
  // A free gift is listed with its price and the same discount.
  expect(lines.filter((line) => line.discount_amount === line.price_incl_tax * line.qty)).toHaveLength(1);
});

const { oneCity, withCouponGift } = showcase;
test.each([
  ['SUMMER24', [first], 'expired'],
  ['GLOW20', [first], 'KWD'],
  ['SCENT15', [first], 'does not apply'],
  ['SCENT15', [first, oneCity], undefined],
  ['GLOWGIFT', [first], 'does not apply'],
  ['GLOWGIFT', [withCouponGift], undefined],
  [staffCards[0].code, [first], "isn't valid"], // The cart is a guest's.
])('a coupon code is accepted, or refused with the reason: %s', async (code, bought, reason) => {
  const { id, add, whole } = await guestCart();
  for (const { sku } of bought) await add(sku, 1);
  const { status, data } = await call('PUT', `rest/V1/guest-carts/${id}/coupons/${code}`);
  const { cartTotal } = await whole();
  expect(cartTotal.coupon_code).toBe(reason ? undefined : code);
  expect(status).toBe(reason ? 404 : 200);
  if (reason) expect(data.message).toContain(reason);
  else expect(cartTotal.discount_amount).toBeLessThan(0);
});

test('a staff card gives no discount on excluded products, and each line says whether the card applies', async () => {
  const skus = [first.sku, showcase.withGift.sku];
  const lines = skus.map((sku) => ({ sku, qty: 1 }));
  await call('POST', '/_sandbox/carts', { market: 'kwt', customer: 'layla@example.com', lines });
  const { headers } = await customer();
  const [card, , blocked] = staffCards;
  const use = (code: string) => call('PUT', `rest/V1/carts/mine/coupons/${code}`, undefined, headers);
  expect((await use(blocked.code)).data.message).toContain('blocked');
  expect((await use(card.code)).status).toBe(200);
  const { data: totals } = await call('GET', 'rest/V1/carts/mine/totals', undefined, headers);
  const marks = totals.items.map((line: Line) => line.extension_attributes.plr_card_applicable);
  expect(marks).toEqual(['true', 'false', '']);
  expect(totals.items[0].discount_amount).toBeCloseTo(first.prices.kwt.final * 0.25, 3);
  expect(totals.items[1].discount_amount).toBe(0);
});

test("a cart's label names the next offer within reach, and is empty once the coupon is used", async () => {
  const labels = async (quantity: number, rules = '') => {
    const line = `products[0][sku]=${first.sku}&products[0][quantity]=${quantity}&products[0][price]=9`;
    const gift = 'products[1][sku]=1080080&products[1][quantity]=1&products[1][price]=0';
    const question = `${line}&${gift}&cart[applied_rules]=${rules}&context=web`;
    const { data } = await call('GET', `en/rest/v1/promotions/dynamic-label-cart?${question}`);
    return data.cart_labels;
  };
  const price = first.prices.kwt.final;
  const next = (label: string, coupon = '') => ({ label: expect.stringContaining(label), coupon });
  expect((await labels(1)).next_eligible).toMatchObject(next((15 - price).toFixed(3)));
  const enough = Math.ceil(15 / price);
  expect(await labels(enough)).toMatchObject({ shipping_free: true, next_eligible: next('20%') });
  expect((await labels(20)).next_eligible).toMatchObject({ threshold_reached: true, coupon: 'GLOW20' });
  expect((await labels(20, '602')).next_eligible).toMatchObject({ label: '', coupon: '' });
});

test("the gateway requires the key of its environment, and accepts all forms of the app's paths", async () => {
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
])('an offer applies only from its required quantity on: %s', (_, promotion, qty, off) => {
  const [product] = soldIn(promotion);
  const { discount, rules } = priceCart({ market: 'are', lines: [{ id: 1, sku: product.sku, qty }] });
  const expected = off(product.prices.are.final);
  expect(discount).toBeCloseTo(expected, 2);
  expect(rules.map(({ id }) => id)).toEqual(expected ? [promotion.id] : []);
});

test("a free gift is a separate line, and doesn't change the total of the cart", () => {
  const [product] = soldIn(gift);
  const { lines, total } = priceCart({ market: 'are', lines: [{ id: 1, sku: product.sku, qty: 2 }] });
  expect(lines).toMatchObject([{ sku: product.sku }, { qty: 1, isGift: true }]);
  expect(total).toBeCloseTo(product.prices.are.final * 2, 2);
});
