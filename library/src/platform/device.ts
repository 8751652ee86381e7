import { Dimensions, PixelRatio, Platform } from 'react-native';
import { MAX_FONT_SCALE, sizeIn } from './phoneSize';

export const IS_ANDROID = Platform.OS === 'android';
export const IS_IOS = Platform.OS === 'ios';
export const IS_PAD = Platform.OS === 'ios' && Platform.isPad;
export const IS_BROWSER: boolean = false;

/** The size of the window at launch, on a tablet that of a phone. Styles are computed once and don't follow a rotation. */
export const { width: windowWidth, height: windowHeight } = sizeIn(Dimensions.get('window'));
export const pixelDensity = PixelRatio.get();
/** The factor by which the phone's setting for the text size enlarges all texts. */
export const fontScale = Math.min(PixelRatio.getFontScale(), MAX_FONT_SCALE);
