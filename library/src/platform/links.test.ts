import { expect, test, vi } from 'vitest';
import { openLink } from './links';

test('a page that the browser blocks counts as not opened, and an opened one has no access to the app', async () => {
  const open = vi.fn((): object | null => null);
  vi.stubGlobal('window', { open });
  expect(await openLink('https://bank.example')).toBe(false);
  const page = { opener: {} };
  open.mockReturnValue(page);
  expect([await openLink('https://bank.example'), page.opener]).toEqual([true, null]);
});
