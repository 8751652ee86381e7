/** A phone takes hidden screens away by itself. */
export const outOfSight = {};
/** On a phone what comes later lies behind what is shown. */
export const notYetShown = {};
