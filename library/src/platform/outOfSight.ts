/** A phone takes hidden screens away by itself. */
export const outOfSight = {};
export const presentation = 'card';
