import { tell } from './wire';

type Parameters = Record<string, unknown>;

export const analytics = {
  logEvent: (event: string, parameters: Parameters = {}) =>
    tell('analytics', 'logEvent', { event, parameters }),
  setUserId: (id: string) => tell('analytics', 'setUserId', { id }),
  setUserProperty: (name: string, value: string | null) =>
    tell('analytics', 'setUserProperty', { name, value }),
  setUserProperties: (properties: Record<string, string | null>) =>
    tell('analytics', 'setUserProperties', { properties }),
};
