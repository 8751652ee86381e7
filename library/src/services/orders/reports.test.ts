import { beforeEach, expect, test, vi } from 'vitest';
import { brandTranslationsEn } from '../../../../src/dictionaries/en';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { firstOrders } from '../../../../sandbox/gateway/orderHistory';
import { orderRecord as asSent } from '../../../../sandbox/gateway/orderRecords';
import { wholeCart } from '../../../../sandbox/gateway/cartRecords';
import { staffCard } from '../../api/environments';
import { cartData } from '../../domain/basket/cart';
import { MARKET_CONFIG } from '../../domain/markets';
import { orderRecord } from '../../domain/orders/order';
import { i18n } from '../../i18n';
import { analytics } from '../../platform/sdk/analytics';
import { personalisation } from '../../platform/sdk/personalisation';
import { addMarketConfig } from '../../state/app';
import { getSelectedStore } from '../../state/selection';
import { doLogout } from '../../state/session';
import { store } from '../../state/store';
import { exponeaTrackEvent } from '../analytics/customerData';
import { reportOrder } from './reports';

vi.mock('../analytics/customerData', async (original) => ({
  ...(await original<object>()),
  exponeaTrackEvent: vi.fn(),
}));

const arabic = { market: 'are', language: 'ar', origin: '' } as const;

beforeEach(() => {
  connectSandbox();
  staffCard.prefix = '5062410';
  i18n.translations = { en: brandTranslationsEn, ar: {} };
  store.dispatch(doLogout());
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
});

test("the reports of an order are in English and don't contain the number of a staff card", async () => {
  i18n.locale = 'ar';
  const { plain, reduced } = showcase;
  const lines = [plain, reduced].map(({ sku }, index) => ({ id: index + 1, sku, qty: index + 1 }));
  const cart = cartData(wholeCart({ id: 7, maskedId: 'm', market: 'are', lines }, arabic))!;
  const placed = firstOrders({ id: 1, email: 'layla@example.com' }).find(({ market }) => market === 'are')!;
  const coupon = { coupon_code: '5062410010000001', discount_amount: -12.5, customer_is_guest: 1 };
  const order = orderRecord({ ...asSent(placed, arabic), ...coupon })!;

  const logEvent = vi.spyOn(analytics, 'logEvent').mockReturnValue(undefined as never);
  const setProperty = vi.spyOn(analytics, 'setUserProperty').mockReturnValue(undefined as never);
  const customer = vi.mocked(exponeaTrackEvent);
  const personal = vi.spyOn(personalisation, 'trackEvent');
  await reportOrder(order, cart.items, { isFirst: true });

  expect(setProperty.mock.calls).toEqual([['customer_type', 'new']]);
  expect(logEvent).toHaveBeenCalledOnce();
  const [, purchase] = logEvent.mock.calls[0];
  expect(purchase).toMatchObject({
    transaction_id: placed.number,
    value: placed.total,
    coupon: 'staff card',
    coupon_value: -12.5,
    coupon_value_bv: 12.5,
    payment_method: 'Credit/Debit card',
    delivery_type: 'Click and Collect',
    first_time_transaction: 'true',
    items: [
      { item_name: plain.title.en, quantity: 1, price: plain.prices.are.final },
      { item_name: reduced.title.en, quantity: 2, price: reduced.prices.are.final },
    ],
  });
  expect(personal.mock.calls).toEqual([['Purchase', purchase]]);
  expect(customer.mock.calls.map(([name]) => name)).toEqual(['purchase', 'purchase_item', 'purchase_item']);

  await reportOrder(order, cart.items, { isAboveTabs: true });
  expect(personal.mock.calls[1][1]).not.toHaveProperty('dyType');
  expect(logEvent.mock.calls[1]).toMatchObject([
    'purchase',
    { transaction_id: placed.number, coupon: 'staff card', payment_method: 'Credit/Debit card' },
  ]);
  expect(customer.mock.calls[3][1]).toMatchObject({ cod_fee: '', local_currency: 'AED' });
  expect(customer.mock.calls[4][1]).not.toHaveProperty('local_currency');
  expect(JSON.stringify([logEvent, customer, personal].map(({ mock }) => mock.calls))).not.toContain(
    '5062410',
  );
});
