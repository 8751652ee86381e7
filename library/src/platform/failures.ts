/** Tells, for as long as the app runs, of the failures that nothing in it has caught. */
export function onFailure(listener: (failure: unknown) => void) {
  const systems = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((failure, isFatal) => {
    listener(failure);
    systems(failure, isFatal);
  });
}
