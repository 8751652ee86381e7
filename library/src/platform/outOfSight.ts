import type { ViewStyle } from 'react-native';

/** Phones hide screens themselves. */
export const outOfSight = {};
/** Laid out but invisible, so that it can be shown immediately. */
export const invisibleStyle: ViewStyle = { opacity: 0, pointerEvents: 'none' };
