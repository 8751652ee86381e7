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
  create: (configuration: AttributionConfiguration) => send('create', configuration),
  setPushToken: (token: string) => send('setPushToken', { token }),
  appWillOpenUrl: (url: string) => send('appWillOpenUrl', { url }),
  /** The link that led to the app store, if there was one. */
  async getDeferredLink() {
    return storeLink(await sendRequest('attribution', 'getDeferredLink'))?.url;
  },
  /** Undefined unless the shopper has allowed tracking. */
  getIdfa: advertisingId,
};
