import { expect, test } from 'vitest';
import { cartTotals } from '../basket/cart';
import { MARKET_CONFIG } from '../markets';
import { applePayRequest, getApplePaySupportedNetworks } from './applePay';

const totalsOf = (segments: Record<string, number>, others?: object) => ({
  ...{ subtotal_incl_tax: 98, shipping_incl_tax: 15, discount_amount: 0, ...others },
  base_grand_total: segments.grand_total,
  total_segments: Object.entries(segments).map(([code, value]) => ({ code, value })),
});

const usual = {
  cartId: '7',
  totals: cartTotals(totalsOf({ grand_total: 113 })),
  market: { ...MARKET_CONFIG.are, applePayTotalLabel: { en: 'Mirel', ar: 'ميريل' } },
  merchantIdentifier: 'merchant.shop',
  supportedNetworks: ['visa'],
  isHomeDelivery: true,
};
const asked = (differing: object, language: 'en' | 'ar' = 'en') =>
  applePayRequest({ ...usual, ...differing }, language, (key) => key);

test('the payment request has the merchant, the accepted cards and the amounts, with the currency AED for DHS', () => {
  expect(asked({ market: { ...usual.market, currency: { en: 'DHS', ar: 'د٠إ' } } })).toEqual({
    methodData: [
      {
        supportedMethods: ['apple-pay'],
        data: {
          merchantIdentifier: 'merchant.shop',
          supportedNetworks: ['visa'],
          ...{ countryCode: 'AE', currencyCode: 'AED' },
        },
      },
    ],
    details: {
      id: '7',
      displayItems: [
        { label: 'sub_total', amount: { currency: 'AED', value: '98.00' } },
        { label: 'delivery_fee', amount: { currency: 'AED', value: '15.00' } },
      ],
      total: { label: 'Mirel', amount: { currency: 'AED', value: '113.00' } },
    },
  });
});

const points = cartTotals(totalsOf({ grand_total: 113, orvi_payment: -20, balance_payable: 93 }));

test.each<[what: string, differing: object, items: string, total: string]>([
  [
    'a discount',
    { totals: cartTotals(totalsOf({ grand_total: 103 }, { discount_amount: -10 })) },
    'sub_total 98.00, discount -10.00, delivery_fee 15.00',
    'Mirel 103.00',
  ],
  ['an order that is collected', { isHomeDelivery: false }, 'sub_total 98.00', 'Mirel 113.00'],
  [
    'a market with three decimals, and no name for the sheet',
    { market: MARKET_CONFIG.kwt },
    'sub_total 98.000, delivery_fee 15.000',
    ' 113.000',
  ],
  ['points that pay a part', { totals: points }, 'sub_total 98.00, delivery_fee 15.00', 'Mirel 93.00'],
])('the payment sheet lists the right amounts for %s', (_, differing, items, total) => {
  const { displayItems = [], total: last } = asked(differing)?.details ?? {};
  const written = [...displayItems, last].map((item) => `${item?.label} ${item?.amount.value}`);
  expect([written.slice(0, -1).join(', '), written.at(-1)]).toEqual([items, total]);
});

test("in Arabic, the payment sheet shows the shop's Arabic name", () =>
  expect(asked({}, 'ar')?.details.total.label).toBe('ميريل'));

test.each([undefined, cartTotals({}), cartTotals(totalsOf({ grand_total: 0 }))])(
  'without an amount to pay there is no payment request: %j',
  (totals) => expect(asked({ totals })).toBeUndefined(),
);

const all = ['visa', 'mastercard', 'discover', 'amex', 'mada'];
test.each([
  ['applepay_upapi', 'Visa,MASTERCARD', ['visa', 'mastercard']],
  ['applepay_upapi', '', all],
  ['applepay_upapi', undefined, all],
  ['applepay', 'visa', all],
])('the payment method "%s" with the setting "%s" accepts the card networks %j', (type, setting, networks) =>
  expect(getApplePaySupportedNetworks(type, setting)).toEqual(networks),
);
