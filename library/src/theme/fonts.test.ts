import type { FontFace } from '../platform/fonts';
import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => vi.resetModules());

test.each([
  { size: 14, width: 375, density: 2, drawn: 14 },
  { size: 14, width: 414, density: 3, drawn: 15 },
  { size: 14, width: 360, density: 3, drawn: 13 },
  { size: 14, width: 320, density: 2, drawn: 12 },
  { size: 13.49, width: 375, density: 2, drawn: 14 },
])('a size of $size becomes $drawn in a window $width wide at the pixel density $density', async (text) => {
  vi.doMock('../platform/device', () => ({ windowWidth: text.width, pixelDensity: text.density }));
  const { fontResize } = await import('./fonts');
  expect(fontResize(text.size)).toBe(text.drawn);
});

test.each([
  { IS_ANDROID: false, windowHeight: 667, pixelDensity: 2, length: 100 },
  { IS_ANDROID: false, windowHeight: 896, pixelDensity: 3, length: 110 },
  { IS_ANDROID: true, windowHeight: 640, pixelDensity: 3, length: 95.5 },
])('a length of 100 is scaled with the height of the screen: %o', async ({ length, ...phone }) => {
  vi.doMock('../platform/device', () => phone);
  vi.doMock('../platform/direction', () => ({ isRTL: false }));
  const { RA } = await import('./otherFonts');
  expect(RA(100)).toBe(length);
});

test.each([
  { isRTL: false, IS_ANDROID: false },
  { isRTL: true, IS_ANDROID: false },
  { isRTL: true, IS_ANDROID: true },
])('a brand has a file for every family of the font tables: %o', async (phone) => {
  vi.doMock('../platform/device', () => phone);
  vi.doMock('../platform/direction', () => phone);
  const loadFonts = vi.fn(async (faces: FontFace[]) => faces);
  vi.doMock('../platform/fonts', () => ({ loadFonts }));
  const { loadFontFiles } = await import('./fontFiles');
  const file = 'font.ttf';
  const files = {
    latinLight: file,
    latinRegular: file,
    latinBold: file,
    arabicRegular: file,
    arabicBold: file,
  };
  await loadFontFiles(files);
  const declared = loadFonts.mock.calls[0][0].flatMap(({ families }) => families);

  const { fonts } = await import('./fonts');
  const { fontsOrvi } = await import('./fontsOrvi');
  const { fontsZr } = await import('./fontsZr');
  const { fontsBv } = await import('./otherFonts');
  const named = [fonts, fontsOrvi, fontsZr, fontsBv].flatMap(Object.values);
  expect(declared).toEqual(expect.arrayContaining(named.filter((value) => typeof value === 'string')));
});
