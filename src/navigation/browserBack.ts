/** A phone tells the navigator itself. */
export function followBrowserBack() {}
