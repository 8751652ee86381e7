import { IS_BROWSER } from './device';

/**
 * A browser simulates what only phones have, such as the biometric sensor, Apple Pay and push messages. Anybody can confirm its
 * dialogs. So the brand allows them only in builds whose shop is the sandbox. In other builds a browser has none of this.
 */
export const standIns = { areAllowed: false };

/** Whether the app has a phone's own settings, app store, push messages and sign-in pages, real or simulated. */
export const hasPhoneFunctions = () => !IS_BROWSER || standIns.areAllowed;
