import type { ViewStyle } from 'react-native';

/**
 * Hidden screens stay in a browser's page and keep their size there, else every list in them would be drawn
 * again, hidden and shown. They are neither painted nor reached by the keyboard.
 */
export const outOfSight = { contentVisibility: 'hidden' } as ViewStyle;

/** Laid out already, to stand at once when it is shown. */
export const notYetShown = { visibility: 'hidden' } as ViewStyle;
