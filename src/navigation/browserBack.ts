/** On phones React Navigation handles the back button. */
export function followBrowserBack() {}
