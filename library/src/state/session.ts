import { createAction, isAnyOf } from '@reduxjs/toolkit';

/** Both end the session: every slice starts anew, but for the lasting ones, whose reducers decide themselves. */
export const doLogout = createAction('LOGOUT');
export const setEnv = createAction<string>('SET_ENV');
export const endsSession = isAnyOf(doLogout, setEnv);

let session = new AbortController();

/** Aborts when the present session ends. */
export const sessionSignal = () => session.signal;

/** Called by the store for each action that `endsSession`. */
export function endSession() {
  session.abort();
  session = new AbortController();
}
