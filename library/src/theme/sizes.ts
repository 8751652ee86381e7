import { windowHeight, windowWidth } from '../platform/device';

/** Lengths in percent of the window as it was at launch. */
export const ofWidth = (percent: number) => (windowWidth * percent) / 100;
export const ofHeight = (percent: number) => (windowHeight * percent) / 100;

/** Between the edges of the screen and what stands on a page. */
export const GUTTER = ofWidth(4.27);
export const PAGE_WIDTH = windowWidth - 2 * GUTTER;
