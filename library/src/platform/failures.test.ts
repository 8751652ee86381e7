import { expect, test, vi } from 'vitest';
import { onFailure, report } from './failures';

test('only the first listener also gets the failures that were reported before it was added', () => {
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
