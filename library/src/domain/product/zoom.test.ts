import { expect, test } from 'vitest';
import { WHOLE, keepInFrame, zoomed } from './zoom';

const frame = { width: 400, height: 800 };
const square = { width: 1000, height: 1000 };

test('zooming keeps the point under the fingers in place, and moves it when the fingers move', () => {
  const double = zoomed(WHOLE, 2, { x: 100, y: -50 });
  expect(double).toEqual({ scale: 2, x: -100, y: 50 });
  expect(zoomed(double, 0.5, { x: 100, y: -50 })).toEqual(WHOLE);
  expect(zoomed(WHOLE, 2, { x: 0, y: 0 }, { x: 30, y: 10 })).toEqual({ scale: 2, x: 30, y: 10 });
});

test('a picture can be enlarged up to four times, and never gets smaller than at the start', () => {
  expect(zoomed(WHOLE, 0.2, { x: 100, y: 0 })).toEqual(WHOLE);
  expect(zoomed(WHOLE, 9, { x: 0, y: 0 }).scale).toBe(4);
});

test.each([
  ['not enlarged', { scale: 1, x: 50, y: 70 }, { x: 0, y: 0 }],
  ['wider than the frame, but less high', { scale: 2, x: 300, y: 70 }, { x: 200, y: 0 }],
  ['larger on all sides', { scale: 4, x: -900, y: 900 }, { x: -600, y: 400 }],
  ['moved less than the limit', { scale: 4, x: -10, y: 20 }, { x: -10, y: 20 }],
])('a zoomed picture moves only as far as it still fills its frame: %s', (_, zoom, moved) => {
  expect(keepInFrame(frame, square, zoom)).toEqual({ scale: zoom.scale, ...moved });
});
