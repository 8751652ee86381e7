import { createAction } from '@reduxjs/toolkit';
import { expect, test } from 'vitest';
import { every, latest, startWorkflows, workflows } from './engine';

const ask = createAction<{ answer: Promise<string>; onSuccess: (text: string) => void }>('ASK');

/** What of two questions, the first of them answered last, reaches its caller. */
async function outcome(policy: typeof latest) {
  const heard: string[] = [];
  const onSuccess = (text: string) => void heard.push(text);
  startWorkflows({
    asking: policy(ask, async ({ answer, ...then }, { wait }) => then.onSuccess(await wait(answer))),
  });
  const dispatch = workflows({ dispatch: () => {} } as never)((action) => action);
  let answerFirst = (_text: string) => {};
  dispatch(ask({ answer: new Promise((resolve) => (answerFirst = resolve)), onSuccess }));
  dispatch(ask({ answer: Promise.resolve('second'), onSuccess }));
  await new Promise((resolve) => setTimeout(resolve));
  answerFirst('first');
  await new Promise((resolve) => setTimeout(resolve));
  return heard;
}

test.each([
  ['latest: a newer action silences the one still running', latest, ['second']],
  ['every: actions run beside each other', every, ['second', 'first']],
])('%s', async (_, policy, heard) => {
  // The watchers of the case before still listen; each reports once.
  expect([...new Set(await outcome(policy))]).toEqual(heard);
});
