import { windowHeight, windowWidth } from '../platform/device';

/** Lengths in percent of the window as it was at launch. */
export const ofWidth = (percent: number) => (windowWidth * percent) / 100;
export const ofHeight = (percent: number) => (windowHeight * percent) / 100;
