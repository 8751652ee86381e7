const page = globalThis.window;

/** In a browser the app plays an Android phone, or an iPhone when the address says `?phone=ios`. */
export const IS_IOS = new URLSearchParams(page?.location?.search).get('phone') === 'ios';
export const IS_ANDROID = !IS_IOS;
export const IS_PAD = false;
export const IS_TV = false;

const PHONE = { width: 390, height: 844 };

/** A window wider than a phone shows the app in a frame of a phone's size, and the frame's size counts. */
export const isFramed = (page?.innerWidth ?? 0) > 500;

export const currentWindow = () =>
  isFramed
    ? { width: PHONE.width, height: Math.min(PHONE.height, page.innerHeight) }
    : { width: page?.innerWidth ?? PHONE.width, height: page?.innerHeight ?? PHONE.height };

const atLaunch = currentWindow();
export const windowWidth = atLaunch.width;
export const windowHeight = atLaunch.height;
export const pixelDensity = page?.devicePixelRatio ?? 1;
