import { sizeIn } from './phoneSize';

const page = globalThis.window;

/** A browser simulates an Android phone, or an iPhone with `?phone=ios` in the URL. */
export const IS_IOS = new URLSearchParams(page?.location?.search).get('phone') === 'ios';
export const IS_ANDROID = !IS_IOS;
export const IS_PAD = false;
export const IS_BROWSER: boolean = true;

export const { width: windowWidth, height: windowHeight } = sizeIn({
  width: page?.innerWidth,
  height: page?.innerHeight,
});
export const pixelDensity = page?.devicePixelRatio ?? 1;
export const fontScale = 1;
