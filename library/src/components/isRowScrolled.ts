import type { NativeScrollEvent } from 'react-native';

/** Whether a horizontal row reports its place. In Arabic, Android also sends such an event before the row has a width. */
export const isRowScrolled = ({ layoutMeasurement }: NativeScrollEvent) => layoutMeasurement.width > 0;
