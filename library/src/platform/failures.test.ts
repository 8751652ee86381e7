import { expect, test, vi } from 'vitest';
import { onFailure, report } from './failures';

test('the first listener hears of what failed before it came, and no other does', () => {
  vi.stubGlobal('__DEV__', false);
  const [first, second] = [vi.fn(), vi.fn()];
  report('early');
  onFailure(first);
  onFailure(second);
  report('late');
  expect([first, second].map((listener) => listener.mock.calls.flat())).toEqual([
    ['early', 'late'],
    ['late'],
  ]);
});
