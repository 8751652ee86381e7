import { record, text } from '../../domain/read';
import { advertisingId } from '../tracking';
import { sendEvent, sendRequest } from './wire';

const storeLink = record({ url: text });

const send = (name: string, data?: object) => sendEvent('attribution', name, data);

interface AttributionConfiguration {
  appToken: string;
  environment: string;
  [setting: string]: unknown;
}

export const attribution = {
  /** The secret is only for the service's own SDK, which this app doesn't have. So it isn't sent. */
  create: ({ appSecret, ...configuration }: AttributionConfiguration) => send('create', configuration),
  setPushToken: (token: string) => send('setPushToken', { token }),
  appWillOpenUrl: (url: string) => send('appWillOpenUrl', { url }),
  /** The link that led to the app store, if there was one. */
  async getDeferredLink() {
    return storeLink(await sendRequest('attribution', 'getDeferredLink'))?.url;
  },
  /** Undefined unless the shopper has allowed tracking. */
  getIdfa: advertisingId,
};
