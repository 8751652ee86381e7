const USUAL_RATIO = 9 / 16;

/** How tall a picture is at the width at which it is shown. One that doesn't know its own size gets a usual shape. */
export const getDynamicImageHeight = (height = 0, width = 0, shownWidth: number) =>
  (height > 0 && width > 0 ? height / width : USUAL_RATIO) * shownWidth;
