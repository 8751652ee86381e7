import { Hono } from 'hono';
import { MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { productBySku, type Text } from '../catalogue';
import { canDeliver, methods } from '../delivery/methods';
import { stores } from '../delivery/stores';
import { paymentStateOf } from '../paymentPages';
import { bodyOf, refuse, shopfrontOf } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';
import { totalsOf } from './cartRecords';
import { priceCart, type Cart, type CartAddress } from './cartRules';
import { customerCart, guestCart } from './carts';
import { acceptApplePayToken, placeOrPay } from './charges';
import { missingIn, placeIn } from './delivery';
import { feesOf, homeDelivery } from './fees';
import { paymentMethods } from './paymentMethods';
import { keepCard } from './payments';

const outOfReach: Text = {
  en: 'Not available for this address or for something in your bag',
  ar: 'غير متاح لهذا العنوان أو لأحد منتجات سلتك',
};

const usual = 'checkout_com_upapi checkout_com_upapi_vault checkout_com_upapi_applepay';
/** The payment methods of each market. Only Saudi Arabia still has the older card service. */
export const offered: Record<MarketCode, string> = {
  kwt: `knet checkout_com_upapi_knet ${usual} tabby cashondelivery`,
  are: `${usual} tabby postpay cashondelivery`,
  sau: 'checkout_com checkout_com_cc_vault checkout_com_applepay tabby cashondelivery',
  egy: `${usual} cashondelivery`,
  bhr: `${usual} checkout_com_upapi_benefitpay tabby cashondelivery`,
  qat: `${usual} checkout_com_upapi_qpay tabby cashondelivery`,
};

/** Validates an address. It must be in the cart's market. If it has custom attributes, it needs all required ones. */
function checked({ market }: Cart, address: CartAddress | null | undefined) {
  const { firstname, telephone, country_id: country, custom_attributes: attributes } = address ?? {};
  if (!address || !firstname || !telephone) refuse(400, 'The address has no name or telephone number.');
  if (country !== MARKET_CONFIG[market].code.alpha2) refuse(400, 'The country is not served.', 'country_id');
  const missing = attributes && missingIn(market, attributes);
  if (missing) refuse(400, `"${missing}" is required. Enter and try again.`, missing);
  return address;
}

/** The delivery methods for an address, with their prices. */
function deliveryMethodsFor(c: RequestContext, cart: Cart, address: CartAddress) {
  const { language } = shopfrontOf(c);
  const { market } = cart;
  const place = placeIn({ address }, market);
  const goods = cart.lines.flatMap(({ sku }) => productBySku(sku) ?? []);
  const { shipping_incl_tax: standard } = totalsOf({ ...cart, delivery: { address, billing: address } });
  return (Object.keys(homeDelivery) as (keyof typeof homeDelivery)[]).map((code, index) => {
    const method = methods[index];
    const available = goods.every((product) => canDeliver(product, market, method, place));
    const isSameDay = method.code === 'SAMEDAY' && language === 'en';
    return {
      carrier_code: 'korvanedelivery',
      method_code: code,
      // In English the app recognises same-day delivery by this name.
      carrier_title: isSameDay ? 'Same Day Delivery' : method.title[language],
      method_title: method.time[language],
      amount: index ? feesOf(market, false, { method: code }).delivery : standard,
      available,
      ...(!available && { error_message: outOfReach[language] }),
    };
  });
}

interface Information {
  shipping_address: CartAddress;
  billing_address: CartAddress | null;
  shipping_carrier_code: string;
  shipping_method_code: string;
  extension_attributes?: { store_code?: string };
}

function setDelivery(c: RequestContext, cart: Cart, information: Information) {
  const { shipping_carrier_code: carrier, shipping_method_code: method } = information;
  const { shipping_address: address, billing_address: billing, extension_attributes: more } = information;
  if (carrier === 'click_and_collect') {
    const store = stores.find(({ code, market }) => code === more?.store_code && market === cart.market);
    if (!store) refuse(404, 'The store does not exist.', 'store_code');
    cart.delivery = { address, billing: billing ?? address, store: store.code };
  } else {
    const deliveryMethod = deliveryMethodsFor(c, cart, checked(cart, address)).find(
      ({ method_code }) => method_code === method,
    );
    if (!deliveryMethod?.available)
      refuse(400, 'Carrier with such method not found: %1, %2', [carrier, method]);
    const { store, lastStore = store } = cart.delivery ?? {};
    cart.delivery = { address, billing: checked(cart, billing ?? address), method, lastStore };
  }
  delete cart.payment;
}

/**
 * The KNET method that this shopper can't use. Guests pay through the newer card service, customers through the older
 * gateway.
 */
export const closedKnet = (customer?: number) => (customer ? 'checkout_com_upapi_knet' : 'knet');

const methodsOf = (c: RequestContext, { market, customer }: Cart) =>
  offered[market]
    .split(' ')
    .filter((code) => code !== closedKnet(customer))
    .map((code) => ({ code, title: paymentMethods[code][shopfrontOf(c).language] }));

/**
 * Whether a method can pay for the cart. If points pay all of it, only `orvi_payment` can. Cash on delivery can't be
 * combined with points.
 */
function canPay(cart: Cart, method = '') {
  const { spent, balance } = priceCart(cart);
  if (spent && !balance) return method === 'orvi_payment';
  return offered[cart.market].split(' ').includes(method) && !(spent && method === 'cashondelivery');
}

/** The endpoints of the checkout that guests' and customers' carts share. */
const checkoutRoutes = (cartOf: (c: RequestContext) => Cart) =>
  new Hono<SandboxEnv>()
    .post('/estimate-shipping-methods', async (c) => {
      const cart = cartOf(c);
      const { address } = await bodyOf(c, 'address');
      return c.json(deliveryMethodsFor(c, cart, checked(cart, address as CartAddress)));
    })
    .post('/shipping-information', async (c) => {
      const cart = cartOf(c);
      setDelivery(c, cart, (await bodyOf(c, 'addressInformation')).addressInformation as Information);
      return c.json({ payment_methods: methodsOf(c, cart), totals: totalsOf(cart) });
    })
    .put('/selected-payment-method', async (c) => {
      const cart = cartOf(c);
      const { method, additional_data: more = {} } = (await bodyOf(c, 'method')).method as {
        method?: string;
        additional_data?: Partial<
          Record<'card_token_id' | 'cko_payment_token' | 'public_hash' | 'data' | 'udf3', string>
        >;
      };
      if (!canPay(cart, method)) refuse(400, 'The requested Payment Method is not available.');
      const number = paymentStateOf(c).cards.get(more.card_token_id ?? '');
      if (more.udf3 && number) keepCard(c, 'checkout_com', number);
      cart.payment = method;
      cart.proof = more.data
        ? acceptApplePayToken(c, cart, more)
        : (more.card_token_id ?? more.cko_payment_token ?? more.public_hash);
      return c.json(cart.id);
    })
    .put('/order', (c) => c.json(placeOrPay(c, cartOf(c))));

export const checkout = new Hono<SandboxEnv>()
  .route(
    '/guest-carts/:cart',
    checkoutRoutes((c) => guestCart(c)),
  )
  .route('/carts/mine', checkoutRoutes(customerCart));
