import type { NativeScrollEvent } from 'react-native';

/** Whether a scroll event comes from a row that has a width. In Arabic, Android also sends one before that. */
export const isRowLaidOut = ({ layoutMeasurement }: NativeScrollEvent) => layoutMeasurement.width > 0;
