import { pause } from '../../platform/pause';

/** The minimum time between two presses of the button that places the order. */
export const pauseAfterPress = () => pause(2000);

/**
 * The search for an order that the shop may still be placing: the milliseconds for which a press waits for it, those between
 * two looks at the cart, and those after which a look has failed.
 */
export const SEARCH = { atMost: 20_000, pause: 3000, timeOut: 10_000 };
