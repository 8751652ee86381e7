/** Phones need the root component as soon as the bundle has run. */
export const afterRequests = (run: () => void) => run();
