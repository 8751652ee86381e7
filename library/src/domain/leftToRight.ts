/**
 * A number in groups, such as that of a card or a telephone. Among Arabic words, and on Android also alone, its groups
 * would stand in reverse order.
 */
export const leftToRight = (number: string) => `\u2066${number}\u2069`;
