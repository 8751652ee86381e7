import { Hono } from 'hono';
import type { MarketCode } from 'brisalde/domain/markets';
import type { Product } from './catalogue';
import { showcase } from './catalogue/showcase';
import type { Cart } from './gateway/cartRules';
import { cartsOf, openCart } from './gateway/carts';
import { customerByEmail } from './gateway/customers';
import { refuse } from './visit';
import type { SandboxEnv } from './world';

const { plain, limited, limitedShades, lastFew, soldOut, oneCity, withGift, pair, buyTwoGetOne } = showcase;

/**
 * A line for each notice that a basket can show. Together with the free gift these are ten lines. Of some products the cart
 * has more than the shop has in stock, as if others had bought them meanwhile.
 */
const linesForEveryNotice: [product: Product, qty: number][] = [
  [plain, 1],
  [pair, 1],
  [buyTwoGetOne, 3],
  [withGift, 1],
  [limited, limited.saleLimit],
  [limitedShades, limitedShades.saleLimit],
  [oneCity, 1],
  [lastFew, lastFew.stock + 2],
  [soldOut, 1],
];

interface CartRequest {
  market?: MarketCode;
  /** The e-mail address of the cart's customer; undefined for a guest's cart. */
  customer?: string;
  lines?: { sku: string; qty: number }[];
  coupon?: string;
}

/** Creates carts in states that take long to reach by shopping. */
export const cartControls = new Hono<SandboxEnv>()
  .post('/', async (c) => {
    const { market = 'are', customer: email, lines, coupon } = await c.req.json<CartRequest>();
    const carts = cartsOf(c);
    const customer = email ? customerByEmail(c, email) : undefined;
    if (email && !customer) refuse(404, 'No such customer.', 'customer');
    const held = lines ?? linesForEveryNotice.map(([{ sku }, qty]) => ({ sku, qty }));
    carts.open = carts.open.filter(
      (cart) => !customer || cart.customer !== customer.id || cart.market !== market,
    );
    const cart: Cart = openCart(c, market, customer);
    cart.lines = held.map(({ sku, qty }) => ({ id: carts.nextLine++, sku, qty }));
    cart.coupon = coupon;
    return c.json({ id: cart.id, masked_quote_id: cart.maskedId });
  })
  /** Sets how many milliseconds the merge of two carts takes. */
  .put('/merges', async (c) => {
    cartsOf(c).mergeTime = await c.req.json<number>();
    return c.body(null, 204);
  })
  /** Sets how many milliseconds an order takes. */
  .put('/orders', async (c) => {
    cartsOf(c).orderTime = await c.req.json<number>();
    return c.body(null, 204);
  })
  /** Expires all carts. Carts expire after days: by then the shop has placed the orders that it is at work on. */
  .delete('/', (c) => {
    const carts = cartsOf(c);
    for (const { place } of carts.begunOrders.splice(0)) place();
    carts.open = [];
    return c.body(null, 204);
  });
