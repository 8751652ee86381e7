import { pause } from '../../platform/pause';

/** The minimum time between two presses of the button that places the order. */
export const pauseAfterPress = () => pause(2000);
