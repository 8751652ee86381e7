import { expect, test, vi } from 'vitest';
import { protectedStorage } from './protectedStorage';

test('an entry comes back as it was, and what lies in the browser never looks the same twice', async () => {
  const page: Record<string, string> = {};
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => page[key] ?? null,
    setItem: (key: string, value: string) => void (page[key] = value),
    removeItem: (key: string) => void delete page[key],
  });

  const seen = new Set<string>();
  for (let time = 0; time < 3; time += 1) {
    await protectedStorage.set('userToken', 'رمز سري');
    expect(await protectedStorage.get('userToken')).toBe('رمز سري');
    seen.add(Object.values(page).join());
  }
  expect(seen.size).toBe(3);

  const [entry] = Object.keys(page);
  page[entry] = `A${page[entry].slice(1)}`;
  expect(await protectedStorage.get('userToken'), 'a changed entry counts as none').toBeNull();

  await protectedStorage.remove('userToken');
  expect(page).toEqual({});
});
