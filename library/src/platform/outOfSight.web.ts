import type { ViewStyle } from 'react-native';

/**
 * In a browser hidden screens stay in the document and keep their size, else all their lists would be
 * rendered again each time they are hidden or shown. They are neither painted nor focusable.
 */
export const outOfSight = { contentVisibility: 'hidden' } as ViewStyle;

/** Laid out but invisible, so that it can be shown immediately. */
export const notYetShown = { visibility: 'hidden' } as ViewStyle;
