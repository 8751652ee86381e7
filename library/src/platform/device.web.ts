const page = globalThis.window;

/** A browser simulates an Android phone, or an iPhone with `?phone=ios` in the URL. */
export const IS_IOS = new URLSearchParams(page?.location?.search).get('phone') === 'ios';
export const IS_ANDROID = !IS_IOS;
export const IS_PAD = false;

const PHONE = { width: 390, height: 844 };
const { innerWidth = PHONE.width, innerHeight = PHONE.height } = page ?? {};

/** In a window wider than a phone, the app is shown in a frame with the size of a phone. */
const isFramed = innerWidth > 500;

export const windowWidth = isFramed ? PHONE.width : innerWidth;
export const windowHeight = isFramed ? Math.min(PHONE.height, innerHeight) : innerHeight;
export const pixelDensity = page?.devicePixelRatio ?? 1;
export const fontScale = 1;
