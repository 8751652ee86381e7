/**
 * Keeps the groups of a card or telephone number in their order. Among Arabic words they would be shown in reverse; on
 * Android also when the number stands alone.
 */
export const leftToRight = (number: string) => `\u2066${number}\u2069`;
