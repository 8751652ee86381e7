interface Size {
  width: number;
  height: number;
}

const PHONE: Size = { width: 390, height: 844 };

/** The size for which the app is drawn. In a window wider than a phone it is that of a phone. */
export const sizeIn = ({ width = PHONE.width, height = PHONE.height }: Partial<Size>): Size =>
  width > 500 ? { width: PHONE.width, height: Math.min(PHONE.height, height) } : { width, height };
