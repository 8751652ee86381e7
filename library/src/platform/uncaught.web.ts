export function onUncaught(listener: (failure: unknown) => void) {
  addEventListener('error', ({ error }) => listener(error));
  addEventListener('unhandledrejection', ({ reason }) => listener(reason));
}
