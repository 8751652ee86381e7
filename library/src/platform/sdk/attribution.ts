import { advertisingId } from '../tracking';
import { tell } from './wire';

const say = (name: string, data?: object) => tell('attribution', name, data);

export interface AttributionConfiguration {
  appToken: string;
  environment: string;
  [setting: string]: unknown;
}

export const attribution = {
  /** The secret identifies the app to the SDK and is not sent. */
  create: ({ appSecret, ...configuration }: AttributionConfiguration) => say('create', configuration),
  setPushToken: (token: string) => say('setPushToken', { token }),
  appWillOpenUrl: (url: string) => say('appWillOpenUrl', { url }),
  /** Undefined unless the shopper has allowed tracking. */
  getIdfa: advertisingId,
};
