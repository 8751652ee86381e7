import { advertisingId } from '../tracking';
import { tell } from './wire';

const say = (name: string, data?: object) => tell('attribution', name, data);

export interface AttributionConfiguration {
  appToken: string;
  environment: string;
  [setting: string]: unknown;
}

export const attribution = {
  /** The secret only proves the app to the service's own agent; it goes nowhere. */
  create: ({ appSecret, ...configuration }: AttributionConfiguration) => say('create', configuration),
  setPushToken: (token: string) => say('setPushToken', { token }),
  appWillOpenUrl: (url: string) => say('appWillOpenUrl', { url }),
  /** Nothing unless the shopper agreed to be followed. */
  getIdfa: advertisingId,
};
