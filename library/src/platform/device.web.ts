import { MAX_PHONE_WIDTH, sizeIn } from './phoneSize';

const page = globalThis.window;

/** A browser simulates an Android phone, or an iPhone with `?phone=ios` in the URL. */
export const IS_IOS = new URLSearchParams(page?.location?.search).get('phone') === 'ios';
export const IS_ANDROID = !IS_IOS;
export const IS_PAD = false;
export const IS_BROWSER: boolean = true;

/**
 * The size of the window. On a phone that is held sideways, it is the size after the phone is turned upright. A window can also be
 * wider than an upright phone: if the phone shows the desktop site, or a page zoom below 100 % is set.
 */
function windowSize() {
  const { innerWidth: width, innerHeight: height, screen } = page ?? {};
  const [short, long] = screen ? [screen.width, screen.height].sort((one, other) => one - other) : [];
  const isSideways = short <= MAX_PHONE_WIDTH && width > short && width > height;
  return isSideways ? { width: short, height: long - (short - height) } : { width, height };
}

export const { width: windowWidth, height: windowHeight } = sizeIn(windowSize());
export const pixelDensity = page?.devicePixelRatio ?? 1;
export const fontScale = 1;
