/**
 * A browser simulates the biometric sensor and Apple Pay with dialogs that anybody can confirm. The brand allows them only in
 * builds whose shop is the sandbox: otherwise the browser is a phone that lacks both.
 */
export const standIns = { areAllowed: false };
