const USUAL_RATIO = 9 / 16;

/** The height of a picture at the given width. A picture of unknown size gets the usual ratio. */
export const getDynamicImageHeight = (height = 0, width = 0, shownWidth: number) =>
  (height > 0 && width > 0 ? height / width : USUAL_RATIO) * shownWidth;
