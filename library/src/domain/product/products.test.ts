import { expect, test } from 'vitest';
import { sortPromotions } from './products';

test('promotions without a link come first, and otherwise keep their order', () => {
  const promotions = [
    { text: 'a', deeplink: '/a' },
    { text: 'b' },
    { text: 'c', deeplink: '/c' },
    { text: 'd' },
  ];
  expect(sortPromotions(promotions).map(({ text }) => text)).toEqual(['b', 'd', 'a', 'c']);
});
