/**
 * A browser simulates the biometric sensor and Apple Pay with dialogs that anybody can confirm. The brand allows them
 * only in builds whose shop is the sandbox. In other builds a browser behaves like a phone that has neither.
 */
export const standIns = { areAllowed: false };
