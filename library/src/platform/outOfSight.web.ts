import type { ViewStyle } from 'react-native';

/** Laid out but invisible, so that it can be shown immediately. */
export const invisibleStyle = { visibility: 'hidden' } as ViewStyle;

/** Safari has it since version 18. */
const hasContentVisibility = !!globalThis.CSS?.supports('content-visibility', 'hidden');

/**
 * In a browser hidden screens stay in the document and keep their size, else all their lists would be
 * rendered again each time they are hidden or shown. They are neither painted nor focusable.
 */
export const coveredPageStyle = hasContentVisibility
  ? ({ contentVisibility: 'hidden' } as ViewStyle)
  : invisibleStyle;
