import { beforeEach, expect, test } from 'vitest';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { addZeroes, mathAbsolute, priceText } from './money';

const selectMarket = (code: string) => store.dispatch(getSelectedStore(code));
beforeEach(() => void selectMarket('are'));

test.each([
  [0, '0'],
  ['', '0'],
  [undefined, '0'],
  ['0', '0.00'],
  ['1,234.5', '1234.50'],
  [1.005, '1.00'],
  [2.345, '2.35'],
])('the amount %s is written %s', (amount, text) => {
  expect(addZeroes(amount)).toBe(text);
});

test.each([
  ['are', 'AED\u00a07.50'],
  ['kwt', 'KWD\u00a07.500'],
])('a price in market %s reads %s', (code, text) => {
  selectMarket(code);
  expect(priceText('-7.5')).toBe(text);
});

test('the price of an order has the currency of the order', () => {
  expect([priceText(16.35, 'KWD'), priceText(16.35, 'AED')]).toEqual(['KWD\u00a016.350', 'AED\u00a016.35']);
});

test('without a market amounts have no decimals', () => {
  selectMarket('');
  expect(mathAbsolute(-7.5)).toBe('8');
});
