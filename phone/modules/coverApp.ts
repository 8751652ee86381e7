import type { Device } from '../device';

/** Hands an event to the running app. */
export type Tell = (event: string, data: object) => void;

/**
 * Covers the app for a moment, which sends it to the background. Other apps do that. So do Android's own pages: the question
 * for a permission, the share sheet and the choice of photos. An iPhone shows these in front of the app.
 */
export function coverApp({ isInFront }: Device, tell: Tell) {
  if (isInFront)
    for (const state of ['background', 'active']) tell('appStateDidChange', { app_state: state });
}
