/**
 * False at URLs with `?brand=none`, where developers see the library without this brand's changes. Always true in
 * the builds for shoppers.
 */
export const hasBrand =
  !(__DEV__ || process.env.EXPO_PUBLIC_GALLERY) || !globalThis.location?.search?.includes('brand=none');
