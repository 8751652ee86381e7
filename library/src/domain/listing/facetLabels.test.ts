import { expect, test } from 'vitest';
import { deliveryWayText, starsOf } from './facetLabels';

test('a way of delivery has the name that the settings give it, without details', () => {
  const texts = { attr_delivery_ways: { facet_values: { same_day: 'Same day, until 10 pm' } } };
  expect(deliveryWayText({ displayLabel: 'same_day' }, texts)).toBe('Same day');
  expect(deliveryWayText({ displayLabel: 'drone' }, texts)).toBeUndefined();
  expect(deliveryWayText({ displayLabel: 'same_day' })).toBeUndefined();
});

test('a rating tells its stars', () => {
  expect(starsOf('rating_4')).toBe(4);
  expect(starsOf('4')).toBe(0);
});
