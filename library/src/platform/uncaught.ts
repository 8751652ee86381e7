interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, failure: unknown): void;
  }): void;
}

/** Calls the listener with uncaught errors and unhandled promise rejections. */
export function onUncaught(listener: (failure: unknown) => void) {
  const systems = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((failure, isFatal) => {
    listener(failure);
    systems(failure, isFatal);
  });
  // Phones have a single listener for these. In development it is the one that shows the warnings.
  if (__DEV__) return;
  const { HermesInternal } = globalThis as { HermesInternal?: RejectionTracker };
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, failure) => listener(failure),
  });
}
