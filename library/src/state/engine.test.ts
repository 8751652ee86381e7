import { createAction } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onFailure } from '../platform/failures';
import { doLogout } from './session';
import { watchLatest, startWorkflows, workflows, type Watcher } from './engine';

vi.mock('../platform/uncaught', () => ({ onUncaught: () => {} }));

interface Step {
  line: string;
  answer: string | Promise<string>;
  onSuccess: (text: string) => void;
  onError: (failure: unknown) => void;
}
const change = createAction<Step>('CHANGE');
const changed = createAction<string>('CHANGED');
const log: string[] = [];
const reported = vi.fn();
onFailure(reported);

const worker: Parameters<typeof watchLatest<Step>>[1] = async ({ answer, onSuccess, onError }, task) => {
  try {
    const text = await answer;
    task.dispatch(changed(text));
    onSuccess(text);
  } catch (failure) {
    onError(failure);
  } finally {
    log.push('end');
  }
};

const dispatch = workflows({ dispatch: (action: object) => log.push(JSON.stringify(action)) } as never)(
  (action) => action,
);
const onSuccess = (text: string) => log.push(text);
const onError = (failure: unknown) => log.push(`no ${String(failure)}`);
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  vi.stubGlobal('__DEV__', false);
  log.length = 0;
});
afterEach(() => reported.mockClear());

const logOf = (text: string) => [JSON.stringify(changed(text)), text, 'end'];

/** Changes line A, then B, then A again. The first change ends last. With `isRefused` it fails, and A changes only once. */
async function outcome(watcher: Watcher, isRefused = false) {
  startWorkflows([{ watcher }]);
  let end = () => {};
  const first = new Promise<string>((resolve, reject) => {
    end = () => (isRefused ? reject('stock') : resolve('first'));
  });
  dispatch(change({ line: 'A', answer: first, onSuccess, onError }));
  dispatch(change({ line: 'B', answer: 'other', onSuccess, onError }));
  await settled();
  if (!isRefused) dispatch(change({ line: 'A', answer: 'second', onSuccess, onError }));
  await settled();
  end();
  await settled();
  return log;
}

test.each([
  [
    'a newer action cancels the task that is still running',
    watchLatest(change, worker),
    [...logOf('second'), 'end'],
  ],
  [
    'with a key, a newer action cancels the running task of the same key',
    watchLatest(change, worker, ({ line }) => line),
    [...logOf('second'), 'end'],
  ],
])('%s', async (_, watcher, rest) => {
  expect(await outcome(watcher)).toEqual([...logOf('other'), ...rest]);
});

test("with a key, a newer action doesn't cancel the running task of another key", async () => {
  expect(
    await outcome(
      watchLatest(change, worker, ({ line }) => line),
      true,
    ),
  ).toContain('no stock');
});

test('while a task with `isShared` is running, further actions start no new one', async () => {
  const watcher = watchLatest(change, worker, undefined, { isShared: true });
  expect(await outcome(watcher)).toEqual(logOf('first'));
});

test("an error thrown by the `onSuccess` callback is reported, and doesn't call `onError`", async () => {
  startWorkflows([{ watcher: watchLatest(change, worker) }]);
  const onSuccess = () => {
    throw new Error('broken');
  };
  dispatch(change({ line: 'A', answer: 'done', onSuccess, onError }));
  await settled();
  expect(log).toEqual([JSON.stringify(changed('done')), 'end']);
  expect(reported).toHaveBeenCalledWith(new Error('broken'));
});

test('the end of the session cancels the running tasks', async () => {
  startWorkflows([{ watcher: watchLatest(change, worker) }]);
  dispatch(change({ line: 'A', answer: 'late', onSuccess, onError }));
  dispatch(doLogout());
  await settled();
  expect(log).toEqual(['end']);
});

test('an action that is dispatched before its workflow has loaded is handled after that', async () => {
  const open = createAction<Step>('OPEN');
  dispatch(open({ line: 'A', answer: 'early', onSuccess, onError }));
  startWorkflows([{ late: watchLatest(open, worker) }], 'others', true);
  await settled();
  expect(log).toEqual(logOf('early'));
});

test('starting two workflows with the same name throws an error', () => {
  const watcher = watchLatest(change, worker);
  startWorkflows([{ watcher }]);
  expect(() => startWorkflows([{ watcher }], 'others')).toThrow('watcher');
});
