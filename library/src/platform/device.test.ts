import { expect, test, vi } from 'vitest';

test.each([
  ['is held upright', [412, 800], [412, 800]],
  ['is held sideways', [915, 360], [412, 863]],
  ['shows the desktop site', [980, 1900], [390, 844]],
])(
  'on a phone that %s, the app has the size of an upright phone',
  async (_, [innerWidth, innerHeight], size) => {
    vi.stubGlobal('window', { innerWidth, innerHeight, screen: { width: 412, height: 915 } });
    vi.resetModules();
    const { windowWidth, windowHeight } = await import('./device');
    expect([windowWidth, windowHeight]).toEqual(size);
  },
);
