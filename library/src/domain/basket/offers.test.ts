import { expect, test } from 'vitest';
import { cartTotals, promotionLabels } from './cart';
import { appliedOffers, bagCarousel, hasStaffDiscount, messagesOf, offeredCode } from './offers';

test.each([
  { why: 'no message without offers', cart_labels: undefined, messages: [] },
  {
    why: 'the offer that applies, then the next one',
    cart_labels: {
      qualified: {
        delivery: { label: 'Delivery&nbsp;&amp; gift are <b>free</b>' },
        other: { label: 'Other' },
      },
      next_eligible: { label: 'Add <strong class="a">AED 20</strong> to save 10%', threshold_reached: false },
    },
    messages: [
      { message: 'Delivery & gift are free', isReached: true },
      { message: 'Add AED 20 to save 10%', isReached: false },
    ],
  },
  {
    why: 'the code of an offer that is reached',
    cart_labels: { qualified: [], next_eligible: { label: 'Save', threshold_reached: 1, coupon: 'GLOW20' } },
    messages: [{ message: 'Save', isReached: true }],
    code: 'GLOW20',
  },
  {
    why: 'no code for an offer that is not reached',
    cart_labels: { next_eligible: { label: '', threshold_reached: false, coupon: 'GLOW20' } },
    messages: [],
  },
])('the basket shows $why', ({ cart_labels, messages, code }) => {
  const promotions = promotionLabels({ cart_labels })!;
  expect(messagesOf(promotions)).toEqual(messages);
  expect(offeredCode(promotions)).toBe(code);
});

test('the discount has the names of the offers whose rules apply to the cart', () => {
  const all = [
    { commerce_id: 12, promo_label: 'Buy 2 get 1' },
    { commerce_id: '1', promo_label: 'Hair duo' },
    { commerce_id: 2, promo_label: 'Other' },
  ];
  const named = (appliedRules?: string) => appliedOffers(all, appliedRules);
  expect(named('1,12')).toEqual(['Buy 2 get 1', 'Hair duo']);
  expect(named('7')).toEqual([]);
  expect(named()).toEqual([]);
});

test.each([
  ['true', true],
  ['false', false],
  ['', false],
])(
  'the cart has a staff discount only if plr_card_applicable is true for a line, here "%s"',
  (plr_card_applicable, counts) => {
    const items = [{ item_id: 1, extension_attributes: { plr_card_applicable } }];
    expect(hasStaffDiscount(cartTotals({ items }))).toBe(counts);
  },
);

test('the carousel has recommended products with picture and promotions, and is left out without valid products', () => {
  const card = { sku: '1', title: 'Serum', final_price: 79 };
  const answer = [{ ...card, image_url: '/1.jpg', promo: [{ text: 'Gift' }] }, { sku: '2' }, null];
  expect(bagCarousel('More', answer)).toMatchObject({
    title: 'More',
    items: [{ sku: '1', images: [{ url: '/1.jpg' }], promotions: [{ text: 'Gift' }] }],
  });
  expect(bagCarousel('More', { message: 'No such cart' })).toBeUndefined();
  expect(bagCarousel('More', [])).toBeUndefined();
});
