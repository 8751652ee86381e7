import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { HTTPException } from 'hono/http-exception';
import { MARKET_CONFIG } from 'brisalde/domain/markets';
import { productBySku } from '../catalogue';
import { OPEN_REFUSAL, openProviderPage, paymentStateOf, type Provider } from '../paymentPages';
import { bodyOf, secretId, refuse } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { priceCart, quantityRefusal, type Cart } from './cartRules';
import { cartByNumber, cartsOf, closeCart, customerCart, guestCart } from './carts';
import { signedInCustomer } from './customers';
import { bookPoints, memberOfCart } from './loyaltyMembers';
import { ordersOf } from './orderHistory';
import { placeOrder } from './orderRules';
import { keepCard, savedCardWith } from './payments';

/**
 * Checks that the cart can be ordered. Returns the function that begins the order, which returns the one that places it and
 * closes the cart. Changes that are made to the cart between the two don't reach the order.
 */
function prepareOrder(c: RequestContext, cart: Cart) {
  const { delivery, payment, customer } = cart;
  if (!delivery) refuse(400, 'The shipping address is missing. Set the address and try again.');
  if (!payment) refuse(400, 'The payment method you requested is not available.');
  const isShort = cart.lines.some((line) => {
    const product = productBySku(line.sku);
    const others = cart.lines.filter((other) => other !== line);
    return !product || quantityRefusal(product, line.qty, others);
  });
  if (isShort || !cart.lines.length) refuse(400, 'Some of the products are out of stock.');
  const { spent, balance } = priceCart(cart);
  const member = memberOfCart(c, cart);
  if (spent > (member?.points ?? 0)) refuse(400, 'You do not have enough points.');
  if ((payment === 'orvi_payment') !== (spent > 0 && !balance)) {
    refuse(400, 'The payment method does not pay the whole order.');
  }
  const email = customer ? signedInCustomer(c).email : delivery.billing.email || delivery.address.email;
  if (!email) refuse(400, 'Email has a wrong format');
  return (paid?: Record<string, string>) => {
    const ordered = structuredClone(cart);
    return () => {
      const placed = placeOrder(ordersOf(c), ordered, { ...delivery, email, payment, paid });
      bookPoints(placed, member);
      closeCart(c, cart);
      return placed.id;
    };
  };
}

/**
 * Places an order, and returns its id. When orders take time, the cart stays open until the order is placed, and this returns
 * undefined.
 */
function placeInItsTime(c: RequestContext, place: () => number) {
  const { orderTime, begunOrders } = cartsOf(c);
  if (!orderTime) return place();
  begunOrders.push({ at: Date.now() + orderTime, place });
}

/** Answers a request for an order. When orders take time, the gateway doesn't wait for the shop: it answers 504. */
function answerWithOrder(c: RequestContext, place: () => number) {
  const id = placeInItsTime(c, place);
  if (id === undefined) throw new HTTPException(504);
  return id;
}

/** Places the begun orders whose time has passed. */
export const finishOrders = createMiddleware<SandboxEnv>(async (c, next) => {
  const carts = cartsOf(c);
  const due = carts.begunOrders.filter(({ at }) => at <= Date.now());
  carts.begunOrders = carts.begunOrders.filter((order) => !due.includes(order));
  for (const { place } of due) place();
  await next();
});

/**
 * The test cards that aren't simply accepted. `asks`: the bank requires a confirmation. `late`: the order is placed, but the
 * response is an error.
 */
const cards: Partial<Record<string, 'declined' | 'asks' | 'late'>> = {
  '4000000000000002': 'declined',
  '4000000000003220': 'asks',
  '4000000000000119': 'late',
};

/** The number of the test card that a saved card stands for; empty if the saved card is simply accepted. */
const numberOf = ({ token_details }: { token_details: string }) =>
  Object.keys(cards).find((number) => number.endsWith(JSON.parse(token_details).maskedCC)) ?? '';

const DECLINED = 'Transaction has been declined. Please try again later.';
/** What remains to pay after loyalty points. */
const amountOf = (cart: Cart) => priceCart(cart).balance;

/**
 * Takes money for a cart, and returns the proof of the payment. It is valid only for this cart and amount and, if `method`
 * is set, for this payment method.
 */
function take(c: RequestContext, cart: Cart, amount: number, how: { proof?: string; method?: string } = {}) {
  const { proof = `pay_${secretId('taken', paymentStateOf(c).taken.size)}`, method } = how;
  paymentStateOf(c).taken.set(proof, { cart: cart.id, amount, method });
  return proof;
}

/**
 * The proof of a payment of the cart's current total; undefined without such a payment. Orders that are paid with KNET send
 * no proof: for them the newest payment counts.
 */
const proofFor = (c: RequestContext, cart: Cart, proof?: string) =>
  [...paymentStateOf(c).taken].findLast(
    ([name, money]) =>
      money.cart === cart.id &&
      money.amount === amountOf(cart) &&
      (!money.method || money.method === cart.payment) &&
      (!proof || name === proof),
  )?.[0];

const REFUSED = '?mobile3dstatus=false';

/**
 * Opens a payment page for the cart's current total. It charges the amount that it shows, even if the cart has changed
 * since. The shopper is then redirected to what `paid` returns, or to `refused`.
 */
function openPaymentPage(
  c: RequestContext,
  cart: Cart,
  provider: Provider,
  paid: (amount: number) => string,
  refused = REFUSED,
) {
  const amount = amountOf(cart);
  const end = (isAccepted: boolean) => (isAccepted ? paid(amount) : refused);
  return openProviderPage(c, { provider, market: cart.market, amount, end });
}

/** Records which order was paid with a payment. */
function spend(c: RequestContext, proof: string, order: number) {
  paymentStateOf(c).taken.get(proof)!.order = order;
  return order;
}

const receipt = (proof: string) => ({
  knet_transaction_id: proof.slice(4, 16),
  knet_payment_id: proof.slice(16, 28),
  knet_result: 'CAPTURED',
});

/**
 * For a payment page that places the order itself: the shop does so when it hears of the payment. Nothing is charged if the
 * cart can no longer be ordered for the amount on the page. `begin` begins the order for a payment.
 */
function orderOnPage(c: RequestContext, cart: Cart, begin: (proof: string) => () => number) {
  const { payment } = cart;
  return (amount: number) => {
    const isSame = cartsOf(c).open.includes(cart) && amountOf({ ...cart, payment }) === amount;
    if (!isSame) return REFUSED;
    const proof = take(c, cart, amount);
    const place = begin(proof);
    const id = placeInItsTime(c, () => spend(c, proof, place()));
    return `?mobile3dstatus=true${id === undefined ? '' : `&order_id=${id}/`}`;
  };
}

const ordersWhenPaid: Partial<Record<string, Provider>> = {
  checkout_com_upapi_knet: 'KNET',
  checkout_com_upapi_qpay: 'Q-PAY',
  tabby: 'tabby',
  postpay: 'postpay',
};

/**
 * Places the order for a cart, and returns its id. If the shopper first has to pay or to confirm on another page, returns a
 * record with the address of that page instead.
 */
export function placeOrPay(c: RequestContext, cart: Cart) {
  const { payment = '', proof = '' } = cart;
  const order = prepareOrder(c, cart);
  const provider = ordersWhenPaid[payment];
  if (provider) {
    const paid = orderOnPage(c, cart, (money) => order(receipt(money)));
    return { redirect_url: openPaymentPage(c, cart, provider, paid) };
  }
  if (payment === 'knet') {
    const money = proofFor(c, cart) ?? refuse(400, DECLINED);
    const place = order(receipt(money));
    return answerWithOrder(c, () => spend(c, money, place()));
  }
  if (!/^checkout_com(_upapi)?(_cc_vault|_vault|_applepay)?$/.test(payment))
    return answerWithOrder(c, order());
  if (proof && proofFor(c, cart, proof)) {
    const place = order();
    return answerWithOrder(c, () => spend(c, proof, place()));
  }
  const card =
    payment === 'checkout_com_cc_vault'
      ? numberOf(savedCardWith(c, 'public_hash', proof))
      : (paymentStateOf(c).cards.get(proof) ?? refuse(400, DECLINED));
  return chargeCard(c, cart, card, (redirect_url) => ({
    method: payment,
    extension_attributes: { fraudrule_response: { redirect_url } },
  }));
}

/**
 * The response that leads to the bank's page. If it names a method, the payment made there is valid for this method only.
 */
interface BankPageResponse {
  method?: string;
  redirect_url?: string;
  extension_attributes?: object;
}

/** Charges a card and places the order, unless the bank requires a confirmation first. */
function chargeCard(c: RequestContext, cart: Cart, number: string, asks: (page: string) => BankPageResponse) {
  const how = cards[number];
  if (how === 'declined') refuse(400, DECLINED);
  const order = prepareOrder(c, cart);
  if (how === 'late') {
    order()();
    throw new HTTPException(504);
  }
  if (how !== 'asks') return answerWithOrder(c, order());
  const orderWhenPaid = orderOnPage(c, cart, () => order());
  // The older service names a method. Its pages return a token, with which the app then requests the order.
  const paid = (amount: number) =>
    answer.method
      ? `?mobile3dstatus=true&cko-payment-token=${take(c, cart, amount, answer)}`
      : orderWhenPaid(amount);
  const answer = asks(openPaymentPage(c, cart, 'Your bank', paid));
  return answer;
}

/**
 * A new card. For the newer card service, this record also says whether to save the card. For the older one, a later
 * request does, in the field `udf3`.
 */
interface NewCard {
  number?: string;
  is_active_payment_token_enabler?: boolean;
}

async function newCard(c: RequestContext) {
  const card = (await bodyOf(c, 'number', 'cvv')) as NewCard;
  if (card.is_active_payment_token_enabler) keepCard(c, 'checkout_com_upapi', `${card.number}`);
  return `${card.number}`;
}

/** The token of Apple Pay. A real one is encrypted for the card service. */
interface ApplePayToken {
  data?: string;
  signature?: string;
  version?: string;
  ephemeralPublicKey?: string;
  publicKeyHash?: string;
  transactionId?: string;
}

/**
 * Accepts an Apple Pay token if it was signed for this cart's total and is used for the first time. Stores the card behind
 * it, and returns the name under which the card is stored.
 */
export function acceptApplePayToken(c: RequestContext, cart: Cart, token: ApplePayToken) {
  const { data, signature, version, ephemeralPublicKey, publicKeyHash, transactionId: name } = token;
  const { cards: cardNumbers } = paymentStateOf(c);
  const isWhole = data && signature && version && ephemeralPublicKey && publicKeyHash && name;
  if (!isWhole || cardNumbers.has(name)) refuse(400, DECLINED);
  const { card, value, currency } = JSON.parse(atob(data)) as Record<'card' | 'value' | 'currency', string>;
  const isMeant = Number(value) === amountOf(cart) && currency === MARKET_CONFIG[cart.market].currency.en;
  if (!isMeant) refuse(400, DECLINED);
  cardNumbers.set(name, card);
  return name;
}

async function applePayCard(c: RequestContext, cart: Cart) {
  const { token_data } = await bodyOf(c, 'type', 'token_data');
  const { header, ...data } = token_data as ApplePayToken & { header?: ApplePayToken };
  return paymentStateOf(c).cards.get(acceptApplePayToken(c, cart, { ...data, ...header }))!;
}

const withPage = (redirect_url: string) => ({ redirect_url });

/** The card services and KNET. */
export const charges = new Hono<SandboxEnv>()
  // Creates a token without charging the card.
  .post('/tokens/card', async (c) => {
    const { cards: named } = paymentStateOf(c);
    const id = `tok_${secretId('card', named.size)}`;
    named.set(id, await newCard(c));
    return c.json({ id });
  })
  .post('/tokens/cardupapi', async (c) => c.json(chargeCard(c, customerCart(c), await newCard(c), withPage)))
  .post('/tokens/guest/cardupapi', async (c) =>
    c.json(chargeCard(c, guestCart(c, c.req.header('authorization')), await newCard(c), withPage)),
  )
  .post('/tokens/applepayapi', async (c) => {
    const cart = customerCart(c);
    return c.json(chargeCard(c, cart, await applePayCard(c, cart), withPage));
  })
  .post('/tokens/guest/applepayapi', async (c) => {
    const cart = guestCart(c, c.req.header('authorization'));
    return c.json(chargeCard(c, cart, await applePayCard(c, cart), withPage));
  })
  .post('/tokens/saved/cardupapi', async (c) => {
    const { public_hash, cvv } = await bodyOf(c, 'public_hash', 'cvv');
    const card = savedCardWith(c, 'public_hash', public_hash);
    if (!/^\d{3,4}$/.test(`${cvv}`)) refuse(400, DECLINED);
    return c.json(chargeCard(c, customerCart(c), numberOf(card), withPage));
  })

  // Saudi debit cards always need a confirmation.
  .on('POST', ['/checkout/charges/token', '/checkout/charges/card'], async (c) => {
    const { cartId, cardToken, cardId, udf3 } = await bodyOf<'cartId' | 'cardToken' | 'cardId' | 'udf3'>(
      c,
      'cartId',
    );
    if (cardId) savedCardWith(c, 'gateway_token', cardId);
    else {
      const number = paymentStateOf(c).cards.get(`${cardToken}`) ?? refuse(400, DECLINED);
      if (udf3) keepCard(c, 'checkout_com', number);
    }
    const cart = cartByNumber(c, cartId);
    const end = (status: boolean, proof: string) => `?mobile3dstatus=${status}&cko-payment-token=${proof}`;
    const redirectUrl = openPaymentPage(
      c,
      cart,
      'Your bank',
      (amount) => end(true, take(c, cart, amount)),
      end(false, ''),
    );
    return c.json({ redirectUrl });
  })

  .get('/knet/init/:cart', (c) => {
    const cart = cartByNumber(c, c.req.param('cart'));
    const state_key = secretId('knet', paymentStateOf(c).charges.size);
    const paid = (amount: number) => {
      take(c, cart, amount, { proof: state_key });
      return 'mobile-app-final';
    };
    return c.json({ url: openPaymentPage(c, cart, 'KNET', paid, OPEN_REFUSAL), state_key });
  })
  .get('/knet/finalize/:key', (c) => {
    const key = c.req.param('key');
    const money = paymentStateOf(c).taken.get(key);
    const { knet_transaction_id: transaction_id, knet_payment_id: payment_id } = receipt(key);
    const result = money ? 'CAPTURED' : 'NOT CAPTURED';
    return c.json({ result, amount: money?.amount, transaction_id, payment_id });
  })
  .get('/orders/:order', (c) => {
    const order = ordersOf(c).find(({ id }) => `${id}` === c.req.param('order'));
    if (!order) refuse(404, 'No such order.', 'orderId');
    return c.json({
      increment_id: order.number,
      order_currency_code: MARKET_CONFIG[order.market].currency.en,
    });
  })
  .post('/order-manager/orders/comments', async (c) => {
    await bodyOf(c, 'comment');
    return c.json(true);
  });
