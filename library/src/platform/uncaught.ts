interface RejectionTracker {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, failure: unknown): void;
  }): void;
}

/** Hears of errors and of rejected promises that nothing has caught. */
export function onUncaught(listener: (failure: unknown) => void) {
  const systems = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((failure, isFatal) => {
    listener(failure);
    systems(failure, isFatal);
  });
  // A phone has one listener for these. While the app is being developed, it is the one that warns of them.
  if (__DEV__) return;
  const { HermesInternal } = globalThis as { HermesInternal?: RejectionTracker };
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, failure) => listener(failure),
  });
}
