import { expect, test } from 'vitest';
import { protectedStorage } from './protectedStorage';

test('an entry can be read back, is encrypted differently each time, and reads as null if it was manipulated', async () => {
  const seen = new Set<string>();
  for (let time = 0; time < 3; time += 1) {
    await protectedStorage.set('userToken', 'رمز سري');
    expect(await protectedStorage.get('userToken')).toBe('رمز سري');
    seen.add(Object.values(localStorage).join());
  }
  expect(seen.size).toBe(3);

  const [entry] = Object.keys(localStorage);
  localStorage[entry] = localStorage[entry].slice(4);
  expect(await protectedStorage.get('userToken'), 'a changed entry counts as none').toBeNull();
  localStorage[entry] = 'not Base64!';
  expect(await protectedStorage.get('userToken')).toBeNull();

  await protectedStorage.remove('userToken');
  expect(Object.keys(localStorage)).toEqual([]);
});
