import { expect, test } from 'vitest';
import {
  cardTokenPayload,
  getCreditDebitCardBrand,
  isBinAvailable,
  isExpiryValid,
  validateCard,
  kindOf,
  maskedNumber,
  savedCards,
  savedExpiry,
  acceptedBrands,
  typedExpiry,
  valid_credit_card,
} from './cards';

test.each([
  ['unknown', ' 30 306 5 27 272 9'],
  ['visa', '4'],
  ['amex', '34 37'],
  ['jcb', '35 2131 1800'],
  ['diners', '300 305 309 36 38 39'],
  ['master', '50 51 55 56 59 2221 223 23 2720'],
  ['maestro', '6 60 62 622 643'],
  ['discover', '6011 644 65 6-0-1-1 622126'],
])('%s cards begin with %s', (brand, beginnings) => {
  expect(beginnings.split(' ').map(getCreditDebitCardBrand)).toEqual(beginnings.split(' ').map(() => brand));
});

test.each([
  ['4242 4242 4242 4242', true],
  ['4242-4242-4242-4242', true],
  ['4242424242424241', false],
  ['4242 4242 4242 424x', false],
])('the check digit of the card number %s is right: %s', (number, fits) =>
  expect(valid_credit_card(number)).toBe(fits),
);

const market = {
  market_name: 'KWT',
  card_bins: [450605],
  mada: { card_prefix: [446404] },
  available_cards: ['visa', 'amex', 'diners', 'mada'],
};
const card = { number: '4242 4242 4242 4242', expiry: '12/30', code: '123', shouldSave: true };
const now = new Date('2026-12-20');

test.each([
  ['visa', card, 'complete'],
  ['visa', { ...card, number: '4242 4242 4242 424' }, 'not'],
  ['visa', { ...card, code: '12' }, 'not'],
  ['visa', { ...card, expiry: '11/26' }, 'not'],
  ['amex', { ...card, number: '3782 8224 6310 005', code: '1234' }, 'complete'],
  ['amex', { ...card, number: '3782 8224 6310 005' }, 'not'],
  ['diners', { ...card, number: '3056 9309 0259 04' }, 'complete'],
  ['mada', { ...card, number: '4464 0400 0000 0007' }, 'complete'],
  [undefined, { ...card, number: '5555 5555 5555 4444' }, 'not'],
])('whether a card of the brand %s, typed as %o, is complete: %s', (brand, typed, outcome) => {
  const available_cards = ['Visa', 'AMERICAN EXPRESS', 'Diners Club International', 'MADA', 'visa'];
  for (const taking of [market, { ...market, available_cards }]) {
    expect(validateCard(typed, taking, now)).toMatchObject({ brand, isComplete: outcome === 'complete' });
    expect(acceptedBrands(taking)).toEqual(market.available_cards);
  }
});

test('a debit card is recognised by its first six digits in Kuwait, but not in the Emirates', () => {
  expect(isBinAvailable('4506 05', market)).toBe(true);
  expect(isBinAvailable('4506 0', market)).toBe(false);
  expect(isBinAvailable('4506 05', { ...market, market_name: 'UAE' })).toBe(false);
});

test.each([
  ['the slash is added after the second digit', ['1', '12', '12/2', '12/25'], ['1', '12/', '12/2', '12/25']],
  ['the third digit can be typed before the slash is there', ['12', '122'], ['12/', '12/2']],
  ['the slash and the digits before it can be deleted', ['12/', '12', '1', ''], ['12/', '12', '1', '']],
  [
    'the next digit after a deleted slash only brings the slash back',
    ['12/', '12', '125'],
    ['12/', '12', '12/'],
  ],
  ['a slash that is typed too early moves behind the second digit', ['1', '1/', '1/2'], ['1', '1/', '12/']],
  ['a second slash is dropped', ['12', '12//', '12/4', '12/40'], ['12/', '12/', '12/4', '12/40']],
  ['all digits can be inserted at once, also in place of others', ['1240', '١١٣٠'], ['12/40', '11/30']],
])('in the expiry field %s', (_, inputs, shown) => {
  let before = '';
  expect(inputs.map((input) => (before = typedExpiry(input, before)))).toEqual(shown);
});

test.each([
  ['12/26', true],
  ['11/26', false],
  ['01/27', true],
  ['13/30', false],
  ['00/30', false],
  ['1/30', false],
])('in December 2026 a card with the expiry %s is valid: %s', (expiry, isGood) =>
  expect(isExpiryValid(expiry, now)).toBe(isGood),
);

test('the request with a new card has the format of its card service, for customers and guests', () => {
  const [customer, guest] = [{ isGuest: false }, { isGuest: true, cartId: 7 }];
  expect(cardTokenPayload('cards', card, customer)).toEqual({
    number: '4242424242424242',
    expiryMonth: '12',
    expiryYear: '30',
    cvv: '123',
    newCardFromModel: false,
    udf3: 'storeInVaultOnSuccess',
  });
  expect(cardTokenPayload('cards', card, guest)).not.toHaveProperty('udf3');
  expect(cardTokenPayload('cards_upapi', card, { ...guest, isFromList: true })).toEqual({
    type: 'card',
    number: '4242424242424242',
    expiry_month: '12',
    expiry_year: '30',
    cvv: '123',
    newCardFromModel: true,
    cartId: 7,
  });
  expect(cardTokenPayload('cards_upapi', card, customer)).toMatchObject({
    is_active_payment_token_enabler: true,
  });
});

const saved = (details: object | string) => ({
  public_hash: 'a',
  customer_id: 1,
  token_details: typeof details === 'string' ? details : JSON.stringify(details),
});

test('saved cards without readable details are left out, and the others show only a part of their number', () => {
  const { items } = savedCards({
    items: [
      saved('Visa'),
      saved({ type: 'VI', bin: '424242', maskedCC: '4242', expirationDate: '8/2031' }),
      saved({ type: 'MC', maskedCC: '4444', expirationDate: '11/2031' }),
      saved({ type: 'AE', bin: '378282', maskedCC: '0005' }),
      saved({ type: 'VI', maskedCC: '0007', mada: '1' }),
    ],
  })!;
  expect(items.map((item) => [maskedNumber(item), savedExpiry(item)])).toEqual([
    ['42 ** **** **** 4242', '08/2031'],
    ['**** **** **** 4444', '11/2031'],
    ['**** ****** 0005', ''],
    ['**** **** **** 0007', ''],
  ]);
  expect(items.map((item) => kindOf(item)?.brand)).toEqual(['visa', 'master', 'amex', 'mada']);
});
