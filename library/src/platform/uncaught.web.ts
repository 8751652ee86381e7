import type { FatalError } from './uncaught';

/** No error ends a page. */
export const takeFatalError = (): FatalError | undefined => undefined;

export function onUncaught(listener: (failure: unknown) => void) {
  globalThis.addEventListener?.('error', ({ error, message }) => listener(error ?? message));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
}
