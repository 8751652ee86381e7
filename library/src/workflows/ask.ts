import type { UnknownAction } from '@reduxjs/toolkit';
import { call, type CallOptions, type Endpoint } from '../api/call';
import { HttpFailure } from '../api/http';
import { report } from '../platform/failures';
import type { Worker } from '../state/engine';

interface Callbacks<Answer> {
  onSuccess?: (answer: Answer) => void;
  onError?: (failure: HttpFailure) => void;
}

interface Question<Payload, Answer> {
  at: (payload: Payload) => Endpoint | string;
  /** How it is asked, where that is more than a plain GET. */
  by?: (payload: Payload) => CallOptions;
  /** What the answer's body says; nothing when it is of no use, which is a failure. */
  read: (body: unknown) => Answer | undefined;
  stored?: (answer: Answer, payload: Payload) => UnknownAction;
  failed?: (failure: HttpFailure, payload: Payload) => UnknownAction;
}

/** The usual workflow: asks the back end, stores the outcome, tells who wanted to know. */
export const ask =
  <Payload, Answer>({ at, by, read, stored, failed }: Question<Payload, Answer>): Worker<Payload> =>
  async (payload, { signal, dispatch }) => {
    const { onSuccess, onError } = (payload ?? {}) as Callbacks<Answer>;
    try {
      const response = await call(at(payload), { ...by?.(payload), signal });
      const answer = read(response.data);
      if (answer === undefined) throw new HttpFailure('The answer is of no use', response);
      if (stored) dispatch(stored(answer, payload));
      onSuccess?.(answer);
    } catch (error) {
      const isExpected = error instanceof HttpFailure;
      if (!isExpected) report(error);
      const failure = isExpected ? error : new HttpFailure('The answer could not be used');
      if (failed) dispatch(failed(failure, payload));
      onError?.(failure);
    }
  };
