import { createAction, isAnyOf } from '@reduxjs/toolkit';

/**
 * Both actions end the session: all slices return to their initial state, except for those with `outlivesSession`. Such a
 * slice needs cases of its own to remove what the next shopper must not see.
 */
export const doLogout = createAction('LOGOUT');
export const setEnv = createAction<string>('SET_ENV');
export const endsSession = isAnyOf(doLogout, setEnv);

let session = new AbortController();

/** Aborts when the current session ends. */
export const sessionSignal = () => session.signal;

export function abortSession() {
  session.abort();
  session = new AbortController();
}

/**
 * Keeps a value for each session, so that the data of one shopper never reaches the next one. The returned function gives the
 * value of the current session. A task calls it once, when it begins, because the session may end before the task does.
 */
export function perSession<Value extends object>(create: () => Value) {
  const values = new WeakMap<AbortSignal, Value>();
  return (signal = sessionSignal()) => {
    const value = values.get(signal) ?? create();
    values.set(signal, value);
    return value;
  };
}
