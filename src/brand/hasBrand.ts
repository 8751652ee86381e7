/**
 * False where developers look at the library as another brand's app would get it: at URLs with `?brand=none`.
 * Always true in the builds for shoppers.
 */
export const hasBrand =
  !(__DEV__ || process.env.EXPO_PUBLIC_GALLERY) || !globalThis.location?.search?.includes('brand=none');
