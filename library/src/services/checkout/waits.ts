import { pause } from '../../platform/pause';

/** The minimum time between two presses of the button that places the order. */
export const pauseAfterPress = () => pause(2000);

/** While the shop may still be placing an order: milliseconds between two looks for it, and how long a press waits for it. */
export const SEARCH = { pause: 3000, atMost: 20_000 };
