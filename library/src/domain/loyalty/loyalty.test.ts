import { expect, test } from 'vitest';
import { cartLine, cartTotals } from '../basket/cart';
import { dictionary, ratioOf, tierRatioOf, tiersIn } from './dictionaries';
import { pointsEarned, productsToEstimate } from './earning';
import { splitName } from './enrolment';
import { foundMember, memberInAttributes, memberOfPhone, updatedMember } from './member';
import { appliedPoints, mostPoints, pointsFault, pointsToPay } from './points';
import { progressIn } from './progress';
import { linkStatusOf } from './status';
import { transactionsAnswer } from './transactions';

test.each([
  ['a floating-point error costs no extra point', 1.1, 100, 110],
  ['a part of a point is rounded up', 10.01, 50, 501],
  ['three decimals', 4.005, 500, 2003],
  ['nothing', 0, 50, 0],
])('the points that pay an amount: %s', (_, amount, ratio, points) =>
  expect(pointsToPay(amount, ratio)).toBe(points),
);

test.each([
  [50, 30, 1.67],
  [100, 30, 3.33],
  [500, 50, 10],
  [501, 50, 10.02],
])('a cart is paid with %i points, at a ratio of %i, if they are worth %f', (points, ratio, worth) =>
  expect(appliedPoints(worth, ratio)).toBe(points),
);

test('a member can spend as many points as the order costs, or all whole points of a smaller balance', () => {
  expect([mostPoints(98, 12500, 50), mostPoints(98, 340.9, 50)]).toEqual([4900, 340]);
});

test.each([
  ['4900', undefined],
  ['1', undefined],
  ['4901', 'you_can_use_maximum'],
  ['12.5', 'you_can_use_maximum'],
  ['0', 'enter_points'],
  ['', 'enter_points'],
  ['-50', 'enter_points'],
  ['abc', 'enter_points'],
])('if 4900 points can be spent, the input "%s" has the error %s', (typed, fault) =>
  expect(pointsFault(typed, 4900)).toBe(fault),
);

const card = { tkr_identifier_number: '6299010000000001' };
test.each([
  ['a member', { ...card, tkr_link: '2', tkr_points: '12' }, { ...card, tkr_link: 2, tkr_points: 12 }],
  ['a member with invalid numbers of points', { ...card, tkr_points: 'null', tkr_on_hold_points: -5 }, card],
  ['no member', { tkr_identifier_number: null, error: true, message: 'No Customer Data found in TKR' }, null],
  ['no member, without a message', { tkr_identifier_number: null }, null],
  ['an empty record', {}, undefined],
  ['an empty text', '', undefined],
])('the response to the search for a member is read: %s', (_, answer, found) =>
  expect(foundMember(answer)).toEqual(found),
);

test.each([
  ['a card', card, card],
  ['a card with an error', { ...card, error: 1 }, null],
  ['a card that is not found', { ...card, message: 'No Customer Data found in TKR for this phone' }, null],
  ['an empty record', {}, null],
  ['an empty list', [], null],
  ['null', null, null],
  ['an empty text', '', null],
  ['an HTML page', '<html>', undefined],
])('the response to the search for a member by phone number is read: %s', (_, answer, found) =>
  expect(memberOfPhone(answer)).toEqual(found),
);

test.each([[null], [[]], [{}]])('the response %j is read as an empty list of transactions', (answer) =>
  expect(transactionsAnswer(answer)).toEqual({ tkr_transactions: [] }),
);

test.each([
  ['Layla', { firstname: 'Layla' }],
  ['  Layla   Al  Haddad ', { firstname: 'Layla', lastname: 'Al Haddad' }],
  ['Layla Bint Omar Haddad', { firstname: 'Layla', lastname: 'Bint Omar Haddad' }],
])('"%s" is split into first and last name', (name, parts) => expect(splitName(name)).toEqual(parts));

test('newer data is merged into the record of the same card, and another card replaces the record', () => {
  const before = { ...card, tkr_points: 10, tier_code: 'Tier2' };
  expect(updatedMember(before, { tkr_points: 5 })).toEqual({ ...before, tkr_points: 5 });
  expect(updatedMember(before, { tkr_identifier_number: '7' })).toEqual({ tkr_identifier_number: '7' });
});

test("the loyalty record is read from a customer's attributes, and the number in `tkr_link` is a link status", () => {
  const attributes = [
    { attribute_code: 'tkr_link', value: '1' },
    { attribute_code: 'tkr_identifier_number', value: null },
    { attribute_code: 'gender', value: '1' },
  ];
  expect(memberInAttributes(attributes)).toEqual({ tkr_link: 1 });
  expect([1, 2, 3, 4, 0, 9, undefined].map(linkStatusOf)).toEqual([
    'found',
    'linked',
    'incomplete',
    'declined',
    'none',
    'none',
    'none',
  ]);
});

test('ratios are found by currency and by tier, and an empty dictionary gives the built-in tiers', () => {
  const items = dictionary({
    items: [
      { code: 'KWD', value: '500' },
      { code: 'AED', value: -1 },
    ],
  })!.items;
  expect([ratioOf(items, 'KWD'), ratioOf(items, 'AED'), ratioOf(undefined, 'KWD')]).toEqual([
    500,
    undefined,
    undefined,
  ]);
  expect(tierRatioOf({ Tier1: 1, Tier2: 1.5, Tier3: 0 }, 'Tier2')).toBe(1.5);
  expect(tierRatioOf({ Tier1: 1, Tier3: 0 }, 'Tier3')).toBe(1);
  expect(tiersIn([]).map(({ value }) => value)).toEqual(['SPARK', 'GLOW', 'ELITE']);
});

const tracker = (code: string, current_value: number, max_value: number) => ({
  code,
  current_value,
  max_value,
});
test.each([
  ['towards the next tier', [tracker('REN_ELITE', 1, 2), tracker('UPG_GLOW', 500, 2000)], 25, 1500],
  ['towards keeping the highest tier', [tracker('REN_ELITE', 10000, 10000)], 100, 0],
  ['beyond the next tier', [tracker('UPG_GLOW', 2500, 2000)], 100, undefined],
  ['no known tier', [tracker('OTHER', 1, 2)], undefined, undefined],
])('the progress in percent and the points still needed: %s', (_, trackers, percent, pointsNeeded) =>
  expect(progressIn(trackers)).toEqual(percent && { percent, pointsNeeded }),
);

test('the points estimate has the discounted price of each cart line, whatever the order of the totals', () => {
  const line = (item_id: number, sku: string, qty: number) => cartLine({ item_id, quote_id: 1, sku, qty })!;
  const totals = cartTotals({
    items: [
      { item_id: 2, base_row_total_incl_tax: 30, discount_amount: 5 },
      { item_id: 1, price_incl_tax: 10, discount_amount: 0 },
    ],
  })!;
  const products = productsToEstimate([line(1, 'A', 2), line(2, 'B', 1)], totals, 2);
  expect(products.map(({ code, amount }) => [code, amount])).toEqual([
    ['A', '20.00'],
    ['B', '25.00'],
  ]);
});

test('the amount that is paid with points earns no points', () => {
  expect([pointsEarned(147, 20, 1.5), pointsEarned(147, 98, 1.5), pointsEarned(147, 110, 1.5)]).toEqual([
    117, 0, 0,
  ]);
});
