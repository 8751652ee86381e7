import { Hono } from 'hono';
import type { MarketCode } from 'brisalde/domain/markets';
import { pause } from 'brisalde/platform/pause';
import { optionOf, productBySku, products, productsOf, type Product, type Text } from '../catalogue';
import { marketSettings } from '../markets';
import { productCard } from '../records';
import { keepSecret } from '../secrets';
import { bodyOf, secretId, refuse, shopfrontOf } from '../visit';
import { remember, type SandboxEnv, type RequestContext } from '../world';
import { cartRecord, quoteId, totalsOf, wholeCart } from './cartRecords';
import { priceCart, quantityRefusal, type Cart } from './cartRules';
import { couponFor, couponRefusal } from './coupons';
import { bearerOf, customerByToken, refuseStranger, signedInCustomer, type Customer } from './customers';

const texts = {
  gone: 'No such entity with %fieldName = %fieldValue',
  noCart: 'Current customer does not have an active cart.',
  noProduct: "The product that was requested doesn't exist. Verify the product and try again.",
};

type QuantityRefusal = NonNullable<ReturnType<typeof quantityRefusal>>;
const refusals: Record<QuantityRefusal, (product: Product) => { text: Text; parameters?: unknown[] }> = {
  discontinued: () => ({
    text: { en: 'This product is no longer sold.', ar: 'لم يعد هذا المنتج متوفراً للبيع.' },
  }),
  stock: ({ stock }) =>
    stock
      ? {
          text: { en: 'We have only %1 of this product left.', ar: 'المتبقي من هذا المنتج: %1.' },
          parameters: [stock],
        }
      : { text: { en: 'This product is out of stock.', ar: 'نفدت كمية هذا المنتج.' } },
  limit: ({ saleLimit }) => ({
    text: { en: 'You may purchase at most %1 of this product.', ar: 'الحد الأقصى لشراء هذا المنتج: %1.' },
    parameters: [saleLimit],
  }),
};

export const cartsOf = remember(() => ({
  open: [] as Cart[],
  nextCart: 1000,
  nextLine: 1,
  /** Milliseconds that the merge of two carts takes. */
  mergeTime: 0,
  /** Milliseconds that the shop needs to charge the shopper and to place the order. */
  orderTime: 0,
  /** The orders that the shop is at work on, and when it will have placed them. */
  begunOrders: [] as { at: number; place: () => unknown }[],
  /** The SKUs in the carts that the stores' agents have filled for shoppers, by the code in the link to the cart. */
  shared: Object.fromEntries(
    ['agent1', 'agent2', 'agent3'].map((code, index) => [
      code,
      products
        .filter(({ stock }) => stock > 5)
        .slice(index * 7, index * 7 + 2)
        .map(({ sku }) => sku),
    ]),
  ) as Record<string, string[]>,
}));

export function openCart(c: RequestContext, market: MarketCode, customer?: Customer) {
  const carts = cartsOf(c);
  const id = carts.nextCart++;
  const cart: Cart = {
    id,
    maskedId: keepSecret(c, secretId('cart', id)),
    market,
    customer: customer?.id,
    lines: [],
  };
  carts.open.push(cart);
  return cart;
}

export function closeCart(c: RequestContext, closed: Cart) {
  const carts = cartsOf(c);
  carts.open = carts.open.filter((cart) => cart !== closed);
}

/** A guest must send the cart's masked id: numeric ids can be guessed. */
export const guestCart = (c: RequestContext, maskedId = c.req.param('cart')) =>
  cartsOf(c).open.find((cart) => cart.maskedId === maskedId && !cart.customer) ??
  refuse(404, texts.gone, 'cartId');

const lineById = ({ lines }: Cart, name: unknown) =>
  lines.find(({ id }) => id === Number(name)) ?? refuse(404, texts.gone, 'itemId');

/** The cart with this number, for requests that the shop accepts without checking whose cart it is. */
export const cartByNumber = (c: RequestContext, number: unknown) =>
  cartsOf(c).open.find(({ id }) => `${id}` === `${number}`) ?? refuse(404, texts.gone, 'cartId');

const cartOfCustomer = (c: RequestContext, customer: Customer) => {
  const { market } = shopfrontOf(c);
  return cartsOf(c).open.find((cart) => cart.customer === customer.id && cart.market === market);
};

export const customerCart = (c: RequestContext) =>
  cartOfCustomer(c, signedInCustomer(c)) ?? refuse(404, texts.noCart);

interface CartItem {
  quote_id?: unknown;
  item_id?: unknown;
  sku?: unknown;
  qty?: unknown;
  product_option?: {
    extension_attributes?: { configurable_item_options?: { option_value: unknown }[] };
  };
}

/** The added product: the SKU itself, or the variant that the options name. */
function productToAdd({ sku, product_option: option }: CartItem) {
  const product = productBySku(`${sku}`);
  const options = option?.extension_attributes?.configurable_item_options ?? [];
  if (!options.length) return product;
  const values = options.map(({ option_value }) => Number(option_value));
  return productBySku(product?.variants.find((variant) => values.includes(optionOf(variant)))?.sku ?? '');
}

/** Adds units of a product, or sets the quantity of an existing line. */
async function putItem(c: RequestContext, cart: Cart) {
  const item = (await bodyOf(c, 'cart_item')).cart_item as CartItem;
  if (item.quote_id !== quoteId(cart)) refuse(404, texts.gone, 'cartId');
  const named = item.item_id ? lineById(cart, item.item_id) : undefined;
  const product = productToAdd(named ?? item) ?? refuse(404, texts.noProduct, 'sku');
  const held = named ?? cart.lines.find(({ sku }) => sku === product.sku);
  const asked = Number(item.qty);
  if (!Number.isInteger(asked) || asked < 1) refuse(400, 'The quantity must be a whole number.', 'qty');

  const qty = named ? asked : asked + (held?.qty ?? 0);
  const others = cart.lines.filter((line) => line !== held);
  const refused = quantityRefusal(product, qty, others);
  if (refused) {
    const { text, parameters } = refusals[refused](product);
    const message = text[shopfrontOf(c).language];
    // Unlike the other refusals, this one has the status of a success. The response has a message instead of the line.
    if (refused === 'limit' && !named) return c.json({ message, parameters });
    refuse(400, message, parameters ?? 'qty');
  }

  const line = held ?? { id: cartsOf(c).nextLine++, sku: product.sku, qty };
  if (held) held.qty = qty;
  else cart.lines.push(line);
  return c.json({
    item_id: line.id,
    sku: line.sku,
    qty,
    name: product.title.en,
    price: product.prices[cart.market].final,
    product_type: 'simple',
    quote_id: quoteId(cart),
  });
}

/** The endpoints that guests' and customers' carts share. */
const cartRoutes = (cartOf: (c: RequestContext) => Cart) =>
  new Hono<SandboxEnv>()
    .get('/', (c) => c.json(cartRecord(cartOf(c))))
    .get('/totals', (c) => c.json(totalsOf(cartOf(c))))
    .post('/items', (c) => putItem(c, cartOf(c)))
    .delete('/items/:item', (c) => {
      const cart = cartOf(c);
      const removed = lineById(cart, c.req.param('item'));
      cart.lines = cart.lines.filter((line) => line !== removed);
      return c.json(true);
    })
    .put('/coupons/:code', (c) => {
      const cart = cartOf(c);
      const coupon = couponFor(c.req.param('code'));
      const refused = couponRefusal(coupon, cart.market, priceCart(cart).lines, !!cart.customer);
      if (!coupon || refused) refuse(404, refused?.[shopfrontOf(c).language] ?? texts.gone);
      cart.coupon = coupon.code;
      return c.json(true);
    })
    .delete('/coupons', (c) => {
      delete cartOf(c).coupon;
      return c.json(true);
    })
    .get('/tabby-available-products', (c) => {
      const cart = cartOf(c);
      const { features, tabby } = marketSettings[cart.market];
      const { balance } = priceCart(cart);
      const isAvailable = !!features.tabby && balance >= tabby[0] && balance <= tabby[1];
      return c.json({ available_products: { installment: { is_available: isAvailable } } });
    });

/**
 * Moves a guest's lines into a customer's cart, up to the products' limits, and closes the guest's cart. If two merges of
 * the same cart run at the same time, both add the lines.
 */
async function mergeCarts(c: RequestContext, number: unknown, to: Cart) {
  const from = cartByNumber(c, number);
  if (from.customer) refuse(404, texts.gone, 'cartId');
  const { mergeTime } = cartsOf(c);
  if (mergeTime) await pause(mergeTime);
  for (const line of from.lines) {
    const product = productBySku(line.sku);
    const held = to.lines.find(({ sku }) => sku === line.sku);
    const others = to.lines.filter((one) => one !== held);
    let qty = line.qty + (held?.qty ?? 0);
    while (product && qty && quantityRefusal(product, qty, others)) qty -= 1;
    if (held) held.qty = Math.max(held.qty, qty);
    else if (qty) to.lines.push({ ...line, qty });
  }
  to.coupon ??= from.coupon;
  closeCart(c, from);
}

export const carts = new Hono<SandboxEnv>()
  .post('/guest-carts', (c) => c.json(openCart(c, shopfrontOf(c).market).maskedId))
  .route('/guest-carts/:cart', cartRoutes(guestCart))

  // Also for guests, who send their cart's masked id instead of a token.
  .post('/carts/mine/items/cartagrregator', async (c) => {
    const token = bearerOf(c);
    const { guestToken } = await bodyOf<'guestToken'>(c);
    const front = shopfrontOf(c);
    if (token) return c.json(wholeCart(customerCart(c), front));
    const nothingYet: Cart = { id: 0, maskedId: '', market: front.market, lines: [] };
    return c.json(wholeCart(guestToken ? guestCart(c, `${guestToken}`) : nothingYet, front));
  })
  .route('/carts/mine', cartRoutes(customerCart))
  .post('/carts/mine/:token', (c) => {
    const customer = customerByToken(c, c.req.param('token')) ?? refuseStranger();
    return c.json((cartOfCustomer(c, customer) ?? openCart(c, shopfrontOf(c).market, customer)).id);
  })
  .put('/cart-merge/customer-id/:customer/active-quote/:cart/store-id/:store', async (c) => {
    const customer = signedInCustomer(c);
    if (customer.id !== Number(c.req.param('customer'))) refuseStranger();
    await mergeCarts(c, c.req.param('cart'), customerCart(c));
    return c.json(true);
  })
  // The app calls these after a sign-in, and before it opens the checkout.
  .on('POST', ['/cart/sync/Agrregator', '/cart/secheckout/Agrregator'], async (c) => {
    const customer = signedInCustomer(c);
    const front = shopfrontOf(c);
    const { cart_id: guestCartNumber } = await bodyOf<'cart_id'>(c);
    const cart = cartOfCustomer(c, customer) ?? openCart(c, front.market, customer);
    if (guestCartNumber) await mergeCarts(c, guestCartNumber, cart);
    return c.json({ cart: wholeCart(cart, front) });
  })
  .get('/carts/:cart/carousel', (c) => {
    const front = shopfrontOf(c);
    const held = cartByNumber(c, c.req.param('cart')).lines.map(({ sku }) => productBySku(sku));
    const shelves = held.flatMap((product) => product?.categories.slice(0, 2).pop() ?? []);
    const others = productsOf(shelves[0]?.path ?? 'shop-skincare').filter(
      (product) => product.stock && !held.includes(product),
    );
    return c.json(others.slice(0, 10).map((product) => productCard(product, front)));
  })

  // A cart that a store's agent filled for a shopper. Its link works once.
  .post('/smart-agent', async (c) => {
    const [code] = Object.values(await bodyOf(c));
    const carts = cartsOf(c);
    const skus = carts.shared[`${code}`];
    if (!skus) return c.json({ success: false, message: 'This link has been used already.' });
    delete carts.shared[`${code}`];
    const cart = openCart(c, shopfrontOf(c).market);
    cart.lines = skus.map((sku) => ({ id: carts.nextLine++, sku, qty: 1 }));
    return c.json({
      success: true,
      cart_id: cart.id,
      masked_quote_id: bearerOf(c) ? undefined : cart.maskedId,
    });
  });
