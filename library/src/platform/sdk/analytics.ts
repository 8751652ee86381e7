import { sendEvent } from './wire';

type Parameters = Record<string, unknown>;

export const analytics = {
  logEvent: (event: string, parameters: Parameters = {}) =>
    sendEvent('analytics', 'logEvent', { event, parameters }),
  setUserId: (id: string) => sendEvent('analytics', 'setUserId', { id }),
  setUserProperty: (name: string, value: string | null) =>
    sendEvent('analytics', 'setUserProperty', { name, value }),
  setUserProperties: (properties: Record<string, string | null>) =>
    sendEvent('analytics', 'setUserProperties', { properties }),
};
