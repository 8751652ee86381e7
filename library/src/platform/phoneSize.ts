interface Size {
  width: number;
  height: number;
}

/** In a wider window, the app has the size of `PHONE`. The page around the app has the same limit. */
export const MAX_PHONE_WIDTH = 500;

const PHONE: Size = { width: 390, height: 844 };

/** The size for which the styles are computed: that of the window, or that of a phone if the window is wider. */
export const sizeIn = ({ width = PHONE.width, height = PHONE.height }: Partial<Size>): Size =>
  width > MAX_PHONE_WIDTH
    ? { width: PHONE.width, height: Math.min(PHONE.height, height) }
    : { width, height };

/** Texts grow to at most this many times their size. That is Android's limit; iPhones would go on to 3.57. */
export const MAX_FONT_SCALE = 2;
