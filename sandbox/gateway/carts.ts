import { Hono } from 'hono';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { productBySku, productsOf } from '../catalogue';
import { terms } from '../markets';
import { productRecord } from '../productRecords';
import { productCard } from '../records';
import { bodyOf, hidden, refuse, shopfrontOf } from '../visit';
import type { Room, Visit } from '../world';
import { coupons, priceCart, refusedQuantity, worth, type Cart } from './cartRules';
import { bearerOf, customerByToken, refuseStranger, signedInCustomer, type Customer } from './customers';

const texts = {
  gone: 'No such entity with %fieldName = %fieldValue',
  noCart: 'Current customer does not have an active cart.',
  noProduct: "The product that was requested doesn't exist. Verify the product and try again.",
  stock: 'The requested qty is not available',
  limit: 'The most you may purchase is %1.',
  coupon: {
    en: "The coupon code isn't valid. Verify the code and try again.",
    ar: 'رمز القسيمة غير صالح. تحقق من الرمز وحاول مرة أخرى.',
  },
};

function openCart(c: Visit, customer?: Customer): Cart {
  const { carts } = c.var.world;
  const id = 1000 + carts.length;
  const { market } = shopfrontOf(c);
  const cart: Cart = { id, maskedId: hidden('cart', id), market, customer: customer?.id, lines: [] };
  carts.push(cart);
  return cart;
}

const isNamed = ({ id, maskedId }: Cart, name: unknown) => `${name}` === maskedId || `${name}` === `${id}`;

/** A guest has to know the cart's masked id: numbers can be guessed. */
const guestCart = (c: Visit, maskedId = c.req.param('cart')) =>
  c.var.world.carts.find((cart) => cart.maskedId === maskedId && !cart.customer) ??
  refuse(404, texts.gone, 'cartId');

/** The cart itself, for whoever asks what may be known of it without being its shopper. */
export const cartNamed = (c: Visit, name: unknown) =>
  c.var.world.carts.find((cart) => isNamed(cart, name)) ?? refuse(404, texts.gone, 'cartId');

const cartOfCustomer = (c: Visit, customer: Customer) => {
  const { market } = shopfrontOf(c);
  return c.var.world.carts.find((cart) => cart.customer === customer.id && cart.market === market);
};

const customerCart = (c: Visit) => cartOfCustomer(c, signedInCustomer(c)) ?? refuse(404, texts.noCart);

/** The id by which the cart's own shopper names it. */
const quoteId = ({ id, maskedId, customer }: Cart) => (customer ? id : maskedId);

function totalsOf(cart: Cart) {
  const { lines, subtotal, discount, total, tax, withoutTax, quantity } = priceCart(cart);
  return {
    base_currency_code: MARKET_CONFIG[cart.market].currency.en,
    base_grand_total: total,
    grand_total: total,
    subtotal: withoutTax(subtotal),
    subtotal_incl_tax: subtotal,
    discount_amount: -discount,
    tax_amount: tax,
    shipping_amount: 0,
    shipping_incl_tax: 0,
    base_shipping_amount: 0,
    base_shipping_incl_tax: 0,
    items_qty: quantity,
    ...(cart.coupon && { coupon_code: cart.coupon }),
    items: lines.map(({ id, qty, price, discount: off, product }) => ({
      item_id: id,
      qty,
      name: product.title.en,
      price: withoutTax(price),
      price_incl_tax: price,
      row_total_incl_tax: price * qty,
      discount_amount: off,
      extension_attributes: {},
    })),
    total_segments: [
      { code: 'subtotal', title: 'Subtotal', value: subtotal },
      { code: 'discount', title: 'Discount', value: -discount },
      { code: 'shipping', title: 'Shipping & Handling', value: 0 },
      { code: 'grand_total', title: 'Grand Total', value: total },
    ],
  };
}

/** What the basket shows, in one answer. */
function wholeCart(c: Visit, cart: Cart) {
  const front = { ...shopfrontOf(c), market: cart.market };
  const items = priceCart(cart).lines.map(({ id, sku, qty, price, isGift, product }) => {
    const itemData = productRecord(product, front);
    return {
      item_id: id,
      quote_id: quoteId(cart),
      sku,
      qty,
      name: itemData.title,
      price: isGift ? 0 : price,
      product_type: 'simple',
      size: product.size[front.language],
      stockmdc: { qty: product.stock },
      itemData,
    };
  });
  return { items, cartTotal: totalsOf(cart) };
}

function cartRecord(cart: Cart) {
  const { rules, quantity } = priceCart(cart);
  return {
    id: cart.id,
    items_count: cart.lines.length,
    items_qty: quantity,
    is_active: true,
    extension_attributes: {
      applied_rule_ids: rules.map(({ id }) => id).join(','),
      shipping_assignments: [],
    },
  };
}

interface CartItem {
  quote_id?: unknown;
  item_id?: unknown;
  sku?: unknown;
  qty?: unknown;
}

/** Adds units of a product, or, named by its line, sets how many of them there are. */
async function putItem(c: Visit, cart: Cart) {
  const item = (await bodyOf(c, 'cart_item')).cart_item as CartItem;
  if (!isNamed(cart, item.quote_id)) refuse(404, texts.gone, 'cartId');
  const held = cart.lines.find(({ id, sku }) =>
    item.item_id ? id === Number(item.item_id) : sku === item.sku,
  );
  if (item.item_id && !held) refuse(404, texts.gone, 'itemId');
  const product = productBySku(`${held?.sku ?? item.sku}`) ?? refuse(404, texts.noProduct, 'sku');
  const asked = Number(item.qty);
  if (!Number.isInteger(asked) || asked < 1) refuse(400, texts.stock, 'qty');

  const qty = item.item_id ? asked : asked + (held?.qty ?? 0);
  const refused = refusedQuantity(product, qty);
  // Only an add over the shop's limit is refused with a success: a message in place of the line.
  if (refused === 'limit' && !item.item_id) return c.json({ message: texts.limit });
  if (refused) refuse(400, texts[refused], 'qty');

  const line = held ?? { id: c.var.world.nextLine++, sku: product.sku, qty };
  if (held) held.qty = qty;
  else cart.lines.push(line);
  const { id, sku } = line;
  const price = product.prices[cart.market].final;
  return c.json({
    item_id: id,
    sku,
    qty,
    name: product.title.en,
    price,
    product_type: 'simple',
    quote_id: quoteId(cart),
  });
}

/** What a cart answers, whoever owns it. */
const cartRoom = (cartOf: (c: Visit) => Cart) =>
  new Hono<Room>()
    .get('/', (c) => c.json(cartRecord(cartOf(c))))
    .get('/totals', (c) => c.json(totalsOf(cartOf(c))))
    .post('/items', (c) => putItem(c, cartOf(c)))
    .delete('/items/:item', (c) => {
      const cart = cartOf(c);
      const left = cart.lines.filter(({ id }) => id !== Number(c.req.param('item')));
      if (left.length === cart.lines.length) refuse(404, texts.gone, 'itemId');
      cart.lines = left;
      return c.json(true);
    })
    .put('/coupons/:code', (c) => {
      const cart = cartOf(c);
      const { market, language } = shopfrontOf(c);
      const coupon = coupons.find(({ code }) => code === c.req.param('code').toUpperCase());
      if (!coupon || priceCart(cart).subtotal < worth(coupon.from, market))
        refuse(404, texts.coupon[language]);
      cart.coupon = coupon.code;
      return c.json(true);
    })
    .delete('/coupons', (c) => {
      delete cartOf(c).coupon;
      return c.json(true);
    })
    .get('/tabby-available-products', (c) => {
      const cart = cartOf(c);
      const { features, tabby } = terms[cart.market];
      const { total } = priceCart(cart);
      const isAvailable = !!features.tabby && total >= tabby[0] && total <= tabby[1];
      return c.json({ available_products: { installment: { is_available: isAvailable } } });
    });

function moveLines(from: Cart, to: Cart) {
  for (const { sku, qty, id } of from.lines) {
    const held = to.lines.find((line) => line.sku === sku);
    const { stock = 0, saleLimit = 0 } = productBySku(sku) ?? {};
    if (held) held.qty = Math.min(held.qty + qty, stock, saleLimit || stock);
    else to.lines.push({ id, sku, qty });
  }
  to.coupon ??= from.coupon;
  from.lines = [];
}

export const carts = new Hono<Room>()
  .post('/guest-carts', (c) => c.json(openCart(c).maskedId))
  .route('/guest-carts/:cart', cartRoom(guestCart))

  // Guests call it as well; with their cart's masked id in place of a token.
  .post('/carts/mine/items/cartagrregator', async (c) => {
    const token = bearerOf(c);
    const { guestToken } = await bodyOf<'guestToken'>(c);
    const cart = token
      ? cartOfCustomer(c, signedInCustomer(c))
      : guestToken
        ? guestCart(c, `${guestToken}`)
        : undefined;
    const { market } = shopfrontOf(c);
    return c.json(wholeCart(c, cart ?? { id: 0, maskedId: '', market, lines: [] }));
  })
  .route('/carts/mine', cartRoom(customerCart))
  .post('/carts/mine/:token', (c) => {
    const customer = customerByToken(c, c.req.param('token')) ?? refuseStranger();
    return c.json((cartOfCustomer(c, customer) ?? openCart(c, customer)).id);
  })
  .put('/cart-merge/customer-id/:customer/active-quote/:cart/store-id/:store', (c) => {
    const customer = signedInCustomer(c);
    if (customer.id !== Number(c.req.param('customer'))) refuseStranger();
    const guests = c.var.world.carts.find((cart) => !cart.customer && isNamed(cart, c.req.param('cart')));
    moveLines(guests ?? refuse(404, texts.gone, 'cartId'), customerCart(c));
    return c.json(true);
  })
  .get('/carts/:cart/carousel', (c) => {
    const front = shopfrontOf(c);
    const held = cartNamed(c, c.req.param('cart')).lines.map(({ sku }) => productBySku(sku));
    const shelves = held.flatMap((product) => product?.categories.slice(0, 2).pop() ?? []);
    const others = productsOf(shelves[0]?.path ?? 'shop-skincare').filter(
      (product) => product.stock && !held.includes(product),
    );
    return c.json(others.slice(0, 10).map((product) => productCard(product, front)));
  })

  // A cart that a store's agent filled for a shopper: the link works once.
  .post('/smart-agent', async (c) => {
    const [code] = Object.values(await bodyOf(c));
    const { sharedCarts } = c.var.world;
    const skus = sharedCarts[`${code}`];
    if (!skus) return c.json({ success: false, message: 'This link has been used already.' });
    delete sharedCarts[`${code}`];
    const cart = openCart(c);
    cart.lines = skus.map((sku) => ({ id: c.var.world.nextLine++, sku, qty: 1 }));
    return c.json({ success: true, cart_id: cart.id, masked_quote_id: cart.maskedId });
  });
