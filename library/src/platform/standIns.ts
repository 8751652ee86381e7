import { IS_BROWSER } from './device';

/**
 * A browser simulates the biometric sensor and Apple Pay with dialogs that anybody can confirm. The brand allows them
 * only in builds whose shop is the sandbox. In other builds a browser behaves like a phone that has neither.
 */
export const standIns = { areAllowed: false };

/** Whether the app has a phone's own settings, app store, push messages and sign-in pages, real or simulated. */
export const hasPhoneFunctions = () => !IS_BROWSER || standIns.areAllowed;
