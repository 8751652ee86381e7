import type { ViewStyle } from 'react-native';

/** The style of a view that is filled with a CSS gradient. */
export const gradient = (image: string): ViewStyle => ({ experimental_backgroundImage: image });
