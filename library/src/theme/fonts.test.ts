import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => vi.resetModules());

test.each([
  { size: 14, width: 375, density: 2, drawn: 14 },
  { size: 14, width: 414, density: 3, drawn: 15 },
  { size: 14, width: 360, density: 3, drawn: 13 },
  { size: 14, width: 320, density: 2, drawn: 12 },
  { size: 13.49, width: 375, density: 2, drawn: 14 },
])('a size of $size is $drawn on a window $width wide at density $density', async (text) => {
  vi.doMock('../platform/device', () => ({ windowWidth: text.width, pixelDensity: text.density }));
  const { fontResize } = await import('./fonts');
  expect(fontResize(text.size)).toBe(text.drawn);
});
