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

const takes = { tabby: true, postpay: true, benefitpay: true };

test.each<[string, Partial<Circumstances>, string]>([
  ['the Emirates', {}, 'postpay tabby cards cod'],
  [
    'a phone with Apple Pay, of two the newer',
    { hasApplePay: true },
    'applepay_upapi postpay tabby cards cod',
  ],
  ['Kuwait', { market: 'kwt' }, 'postpay tabby cards knet knet_upapi cod'],
  ['Bahrain', { market: 'bhr' }, 'benefitpay postpay tabby cards cod'],
  ['collection', { isHomeDelivery: false }, 'postpay tabby cards'],
  ['a total that no provider of instalments takes', { takes: {} }, 'cards cod'],
])('The ways to pay for %s', (_, differing, expected) => {
  const where = { market: 'are', isHomeDelivery: true, hasApplePay: false, takes, ...differing };
  expect(paymentOptions(ALL, where).map(({ type }) => type)).toEqual(expected.split(' '));
});

test('A card that the back end keeps is no way to pay without new cards, and the older Apple Pay counts alone', () => {
  const where = { market: 'sau', isHomeDelivery: true, hasApplePay: true, takes };
  const offered = [
    { code: 'checkout_com_cc_vault' },
    { code: 'cashondelivery' },
    { code: 'checkout_com_applepay' },
  ];
  expect(paymentOptions(offered, where).map(({ type }) => type)).toEqual(['applepay', 'cod']);
  expect(methodOfCode('checkout_com_cc_vault')?.type).toBe('cards');
  expect(methodOfCode(undefined)).toBeUndefined();
});

test('The back end hears what its kind of payment wants to know', () => {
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
