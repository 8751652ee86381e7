import type { UnknownAction } from '@reduxjs/toolkit';
import type { CallOptions, Endpoint } from '../api/call';
import { HttpFailure } from '../api/http';
import { request } from '../api/request';
import type { Reader } from '../domain/read';
import { report } from '../platform/failures';
import type { Worker } from '../state/engine';

interface Callbacks<Answer> {
  onSuccess?: (answer: Answer) => void;
  onError?: (failure: HttpFailure) => void;
}

interface Row<Payload, Answer> {
  endpoint: (payload: Payload) => Endpoint | string;
  /** The options of the request. A plain GET needs none. */
  options?: (payload: Payload) => CallOptions;
  read: Reader<Answer>;
  success?: (answer: Answer, payload: Payload) => UnknownAction;
  failure?: (failure: HttpFailure, payload: Payload) => UnknownAction;
}

/** The options of what the app loads by itself: a failure opens no error page. */
export const inBackground = (): CallOptions => ({ quiet: true });

/** The worker of most workflows: requests something and dispatches `success` or `failure`. */
export const load =
  <Payload, Answer>({ endpoint, options, read, success, failure }: Row<Payload, Answer>): Worker<Payload> =>
  async (payload, { signal, dispatch }) => {
    const { onSuccess, onError } = (payload ?? {}) as Callbacks<Answer>;
    try {
      const answer = await request(endpoint(payload), read, { ...options?.(payload), signal });
      if (success) dispatch(success(answer, payload));
      onSuccess?.(answer);
    } catch (error) {
      const isExpected = error instanceof HttpFailure;
      if (!isExpected) report(error);
      const httpFailure = isExpected ? error : new HttpFailure('The answer could not be used');
      if (failure) dispatch(failure(httpFailure, payload));
      onError?.(httpFailure);
    }
  };
