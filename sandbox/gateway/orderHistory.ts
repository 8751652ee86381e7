import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import { productsOf, type Product } from '../catalogue';
import { showcase } from '../catalogue/showcase';
import { isDiscontinued } from '../catalogue/saleRules';
import { locations } from '../delivery/areas';
import { stores } from '../delivery/stores';
import { remember } from '../world';
import { customersOf, type Customer } from './customers';
import { placeOrder, type Order } from './orderRules';

const DAY = 24 * 60 * 60 * 1000;
/** When the newest order was placed. */
const LAST = Date.UTC(2026, 10, 28, 21, 30);

interface Story {
  status: string;
  state: string;
  payment: string;
  paid?: Record<string, string>;
  collected?: 'store' | 'point';
  /** The statuses shown to the shopper, a day apart. */
  steps?: string[];
  refunded?: 'all' | 'one unit';
  coupon?: string;
  /** One of its products no longer exists in the catalogue. */
  hasRemovedProduct?: boolean;
}

const story = (status: string, state: string, payment: string, more: Partial<Story> = {}): Story => ({
  status,
  state,
  payment,
  ...more,
});

const card = 'checkout_com_upapi';
const cash = 'cashondelivery';
const benefitPay = 'checkout_com_upapi_benefitpay';
const knet = { knet_payment_id: '100202634', knet_result: 'CAPTURED', knet_transaction_id: '202634561' };
const sent = ['dispatched'];
const delivered = ['dispatched', 'delivered'];

/** An order in each status, the newest first. */
const stories: Story[] = [
  story('received_in_oms', 'processing', card),
  story('pending_payment', 'pending_payment', benefitPay),
  story('sent_to_oms', 'processing', cash),
  story('picked', 'processing', 'checkout_com_upapi_applepay', { coupon: 'WELCOME10' }),
  story('stock_shortage', 'processing', 'tabby'),
  story('dispatched', 'complete', 'checkout_com_upapi_knet', { paid: knet, steps: sent }),
  story('ready_to_collect', 'processing', card, { collected: 'store' }),
  story('collected_by_customer', 'complete', card, { collected: 'store', steps: ['collected_by_customer'] }),
  story('delivered', 'complete', 'knet', { paid: knet, steps: delivered }),
  story('delivered', 'complete', cash, { steps: delivered, hasRemovedProduct: true }),
  story('failed_delivery', 'processing', cash, { steps: sent }),
  story('cancelled_failed_delivery', 'closed', cash, { steps: sent }),
  story('cancelled_stock_short', 'canceled', 'postpay', { refunded: 'all' }),
  story('canceled', 'canceled', card, { refunded: 'all' }),
  story('customer_cancellation_complete', 'closed', 'checkout_com', { refunded: 'all' }),
  story('auto_canceled', 'canceled', card),
  story('settlement_failed', 'payment_review', card),
  story('order_expired_benefitpay', 'canceled', benefitPay, {
    steps: ['order_expired_benefitpay'],
  }),
  story('order_expired', 'canceled', 'checkout_com_upapi_qpay'),
  story('complete_refund', 'closed', card, { steps: delivered, refunded: 'all', hasRemovedProduct: true }),
  story('partial_refund', 'complete', card, { steps: delivered, refunded: 'one unit' }),
  story('partial_return', 'complete', 'checkout_com_upapi_applepay', {
    steps: delivered,
    refunded: 'one unit',
  }),
  story('complete_return', 'closed', card, { steps: delivered, refunded: 'all' }),
  story('complete', 'complete', 'orvi_payment', { steps: delivered, coupon: 'GLOW20' }),
  story('collected_by_customer', 'complete', card, { collected: 'point', steps: ['collected_by_customer'] }),
];

const isSold = (product: Product) => product.stock > 5 && !isDiscontinued(product) && !product.saleLimit;
const shelf = ['shop-skincare', 'shop-makeup', 'shop-fragrance', 'shop-haircare'].flatMap((department) =>
  productsOf(department).filter(isSold).slice(0, 12),
);

/** An address in the first city of a market, as the back end stores it. */
export function homeIn(market: MarketCode) {
  const city = locations[market][0];
  const area = locations[market].find(({ parent }) => parent === city.id)!;
  const parts = {
    address_district_segment: city.id,
    address_region_segment: city.id,
    governate: city.id,
    address_city_segment: market === 'bhr' ? area.id : city.id,
    area: area.id,
    address_block_segment: market === 'kwt' || market === 'bhr' ? 4 : undefined,
    address_building_segment: 'Palm Tower',
    address_apartment_segment: '1204',
    address_floor_segment: market === 'egy' ? '12' : undefined,
    address_landmark_segment: market === 'egy' ? 'Opposite the park' : undefined,
  };
  const { countryCode, mobileNumLength, code } = MARKET_CONFIG[market];
  return {
    firstname: 'Layla',
    lastname: 'Haddad',
    telephone: `${countryCode} ${'501234567890'.slice(0, mobileNumLength)}`,
    city: city.name.en,
    street: ['Jasmine Street'],
    country_id: code.alpha2,
    custom_attributes: Object.entries(parts).flatMap(([name, value]) =>
      value ? [{ attribute_code: name, value: `${value}`, name }] : [],
    ),
  };
}

function applyStory(order: Order, { status, state, steps = [], refunded, hasRemovedProduct }: Story) {
  if (hasRemovedProduct) {
    const [first] = order.lines;
    first.sku = '1999001';
    first.name = { en: 'Winter Rose Hand Cream 75ml', ar: 'كريم اليدين بالورد الشتوي 75 مل' };
  }
  for (const line of refunded ? order.lines : []) {
    if (refunded === 'all') line.refundedUnits = line.qty;
    else if (line === order.lines[0]) line.refundedUnits = 1;
  }
  const after = (days: number) => new Date(order.placedAt.getTime() + days * DAY);
  order.history.push(...steps.map((step, index) => ({ status: step, at: after(index + 1) })));
  Object.assign(order, { status, state, changedAt: after(steps.length) });
}

/** A customer's orders in each market. */
export function firstOrders({ id: customer, email }: Pick<Customer, 'id' | 'email'>) {
  const orders: Order[] = [];
  for (const market of MARKET_CODES) {
    const address = homeIn(market);
    const here = stores.filter((store) => store.market === market);
    for (const [place, past] of [...stories.entries()].reverse()) {
      const goods = [0, 17, 30].map((step) => shelf[(place + step) % shelf.length]);
      const bought = place % 3 ? goods.slice(0, 1 + (place % 3)) : [showcase.reduced, goods[1]];
      const cart = {
        id: 0,
        maskedId: '',
        market,
        customer,
        coupon: past.coupon,
        points: past.payment === 'orvi_payment' ? Infinity : undefined,
        lines: bought.map(({ sku }, index) => ({ id: place * 10 + index + 1, sku, qty: index ? 1 : 2 })),
      };
      const isAtPoint = past.collected === 'point';
      const store =
        past.collected &&
        (here.find(({ isCollectionPoint }) => isCollectionPoint === isAtPoint) ?? here[0]).code;
      const terms = { email, payment: past.payment, paid: past.paid, address, billing: address, store };
      applyStory(placeOrder(orders, cart, terms, new Date(LAST - place * 8.73 * DAY)), past);
    }
  }
  return orders;
}

let atStart: Order[] | undefined;

/** All orders. Those of the same market begin with the oldest. */
export const ordersOf = remember((c) => {
  atStart ??= firstOrders(customersOf(c)[0]);
  return atStart.map((order) => ({ ...order }));
});
