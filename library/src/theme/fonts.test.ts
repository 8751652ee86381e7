import { afterEach, expect, test, vi } from 'vitest';

const on = async (
  phone: 'ios' | 'android',
  windowWidth: number,
  windowHeight: number,
  pixelDensity: number,
) => {
  const IS_ANDROID = phone === 'android';
  vi.doMock('../platform/device', () => ({ IS_ANDROID, windowWidth, windowHeight, pixelDensity }));
  return import('./fonts');
};

afterEach(() => vi.resetModules());

test.each([
  { size: 14, width: 375, density: 2, drawn: 14 },
  { size: 14, width: 414, density: 3, drawn: 15 },
  { size: 14, width: 360, density: 3, drawn: 13 },
  { size: 14, width: 320, density: 2, drawn: 12 },
  { size: 13.49, width: 375, density: 2, drawn: 14 },
])('a size of $size is $drawn on a window $width wide at density $density', async (text) => {
  const { fontResize } = await on('android', text.width, 667, text.density);
  expect(fontResize(text.size)).toBe(text.drawn);
});

test.each([
  { phone: 'ios', height: 667, density: 2, drawn: 100 },
  { phone: 'ios', height: 812, density: 3, drawn: 100 },
  { phone: 'ios', height: 896, density: 3, drawn: 110 },
  { phone: 'android', height: 640, density: 3, drawn: 95.5 },
] as const)(
  'a height of 100 is $drawn on $phone, $height high',
  async ({ phone, height, density, drawn }) => {
    const { RA } = await on(phone, 375, height, density);
    expect(RA(100)).toBe(drawn);
  },
);
