/** Phones hide screens themselves. */
export const outOfSight = {};
/** On phones a screen that is not shown yet is behind the current one. */
export const notYetShown = {};
