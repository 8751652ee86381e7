import { expect, test } from 'vitest';
import { WHOLE, within, zoomed } from './zoom';

const frame = { width: 400, height: 800 };
const square = { width: 1000, height: 1000 };

test('what lies under the fingers stays there', () => {
  const double = zoomed(WHOLE, 2, { x: 100, y: -50 });
  expect(double).toEqual({ scale: 2, x: -100, y: 50 });
  expect(zoomed(double, 0.5, { x: 100, y: -50 })).toEqual(WHOLE);
  expect(zoomed(WHOLE, 2, { x: 0, y: 0 }, { x: 30, y: 10 })).toEqual({ scale: 2, x: 30, y: 10 });
});

test('a picture is never smaller than whole, nor endlessly large', () => {
  expect(zoomed(WHOLE, 0.2, { x: 100, y: 0 })).toEqual(WHOLE);
  expect(zoomed(WHOLE, 9, { x: 0, y: 0 }).scale).toBe(4);
});

test.each([
  ['whole', { scale: 1, x: 50, y: 70 }, { x: 0, y: 0 }],
  ['wider than the frame, not yet as high', { scale: 2, x: 300, y: 70 }, { x: 200, y: 0 }],
  ['larger on all sides', { scale: 4, x: -900, y: 900 }, { x: -600, y: 400 }],
  ['inside its reach', { scale: 4, x: -10, y: 20 }, { x: -10, y: 20 }],
])('a picture moves only as far as it fills its frame: %s', (_, zoom, moved) => {
  expect(within(frame, square, zoom)).toEqual({ scale: zoom.scale, ...moved });
});
