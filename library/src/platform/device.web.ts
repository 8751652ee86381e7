const page = globalThis.window;

/** In a browser the app plays an Android phone, or an iPhone when the address says `?phone=ios`. */
export const IS_IOS = new URLSearchParams(page?.location?.search).get('phone') === 'ios';
export const IS_ANDROID = !IS_IOS;
export const IS_PAD = false;

const PHONE = { width: 390, height: 844 };
const { innerWidth = PHONE.width, innerHeight = PHONE.height } = page ?? {};

/** A window wider than a phone shows the app in a frame of a phone's size, and the frame's size counts. */
export const isFramed = innerWidth > 500;

export const windowWidth = isFramed ? PHONE.width : innerWidth;
export const windowHeight = isFramed ? Math.min(PHONE.height, innerHeight) : innerHeight;
export const pixelDensity = page?.devicePixelRatio ?? 1;
