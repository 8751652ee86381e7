export function onUncaught(listener: (failure: unknown) => void) {
  globalThis.addEventListener?.('error', ({ error, message }) => listener(error ?? message));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
}
