export const onKeyboard = (_listener: (isShown: boolean) => void) => () => {};

/** Nothing covers the page, and who works by keyboard alone keeps their place in it. */
export function hideKeyboard() {}
