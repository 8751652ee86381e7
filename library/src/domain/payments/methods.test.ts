import { expect, test } from 'vitest';
import {
  generatePayloadForCards,
  generateSelectedPaymentMethodPayload,
  methodOfCode,
  paymentOptions,
  type Circumstances,
} from './methods';

const ALL = [
  'cashondelivery',
  'orvi_payment',
  'checkout_com_cc_vault',
  'checkout_com_applepay',
  'checkout_com',
  'knet',
  'checkout_com_upapi_knet',
  'checkout_com_upapi_applepay',
  'checkout_com_upapi_benefitpay',
  'tabby',
  'postpay',
  'free',
].map((code) => ({ code, title: code }));

const accepts = { tabby: true, postpay: true, benefitpay: true };

test.each<[string, Partial<Circumstances>, string]>([
  ['the Emirates', {}, 'postpay tabby cards cod'],
  [
    'a phone with Apple Pay, with the newer of its two methods',
    { hasApplePay: true },
    'applepay_upapi postpay tabby cards cod',
  ],
  ['Kuwait', { market: 'kwt' }, 'postpay tabby cards knet knet_upapi cod'],
  ['Bahrain', { market: 'bhr' }, 'benefitpay postpay tabby cards cod'],
  ['an order that is collected', { isHomeDelivery: false }, 'postpay tabby cards'],
  ['a total that no provider of instalments takes', { accepts: {} }, 'cards cod'],
])('the right payment methods are offered for %s', (_, differing, expected) => {
  const where = { market: 'are', isHomeDelivery: true, hasApplePay: false, accepts, ...differing };
  expect(paymentOptions(ALL, where).map(({ type }) => type)).toEqual(expected.split(' '));
});

test('saved cards alone offer no payment method, and the older Apple Pay is offered if the newer is missing', () => {
  const where = { market: 'sau', isHomeDelivery: true, hasApplePay: true, accepts };
  const offered = [
    { code: 'checkout_com_cc_vault' },
    { code: 'cashondelivery' },
    { code: 'checkout_com_applepay' },
  ];
  expect(paymentOptions(offered, where).map(({ type }) => type)).toEqual(['applepay', 'cod']);
  expect(methodOfCode('checkout_com_cc_vault')?.type).toBe('cards');
  expect(methodOfCode(undefined)).toBeUndefined();
});

test('the request that selects a payment method has the data that this method needs', () => {
  const data = (code: string) => generateSelectedPaymentMethodPayload(code).method.additional_data;
  const markers = { failUrl: '?mobile3dstatus=false', successUrl: '?mobile3dstatus=true' };
  expect(data('cashondelivery')).toEqual(markers);
  expect(data('checkout_com_upapi_vault')).toEqual(markers);
  expect(data('checkout_com_upapi_qpay')).toEqual({});
  expect(generateSelectedPaymentMethodPayload('orvi_payment')).toEqual({
    method: { method: 'orvi_payment', extension_attributes: { channel: 'mapp' } },
  });
  expect(generatePayloadForCards(undefined, { card_token_id: 'tok_1' }).method).toMatchObject({
    method: 'checkout_com',
    additional_data: { card_token_id: 'tok_1' },
  });
});
