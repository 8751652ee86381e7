import type { ViewStyle } from 'react-native';

/** The style of a page that another one covers. Only browsers need one. */
export const coveredPageStyle = {};
/** Laid out but invisible, so that it can be shown immediately. */
export const invisibleStyle: ViewStyle = { opacity: 0, pointerEvents: 'none' };
