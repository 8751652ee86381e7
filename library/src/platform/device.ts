import { Dimensions, PixelRatio, Platform } from 'react-native';

const screen = Dimensions.get('window');

export const IS_ANDROID = Platform.OS === 'android';
export const IS_IOS = Platform.OS === 'ios';
export const IS_PAD = Platform.OS === 'ios' && Platform.isPad;
export const IS_TV = Platform.isTV;

/** The window's size as it was at launch: styles are computed once and do not follow a rotation. */
export const windowWidth = screen.width;
export const windowHeight = screen.height;
export const pixelDensity = PixelRatio.get();

export function currentWindow() {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}
