import { fontScale, windowHeight, windowWidth } from '../platform/device';

/** Convert a percentage of the window's size at launch to a length. */
export const ofWidth = (percent: number) => (windowWidth * percent) / 100;
export const ofHeight = (percent: number) => (windowHeight * percent) / 100;

/** The height of so many text lines. Phones enlarge the line height of a style with the text, but no other length. */
export const ofLines = (lines: number, lineHeight: number) => lines * lineHeight * fontScale;

/** The `numberOfLines` of a name or title. Where the shopper has enlarged all texts it takes as many as it needs. */
export const atMostLines = (lines: number) => (fontScale > 1 ? undefined : lines);

/** The horizontal margin of a page. */
export const GUTTER = ofWidth(4.27);
export const PAGE_WIDTH = windowWidth - 2 * GUTTER;

/**
 * The width of a tile, for two in a row that can wrap. It is a little less than half of the row: phones round the widths, and
 * move the second tile to the next row if the sum is too large by any amount.
 */
export const halfOfPage = (gap: number) => (PAGE_WIDTH - gap) / 2 - 0.1;
