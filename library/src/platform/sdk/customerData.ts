import { readOrCreateId } from '../storedId';
import { sendEvent } from './wire';

type Properties = Record<string, unknown>;

/** The service's id for this device, set when the client is configured. */
let cookie: string | undefined;
let defaults: Properties = {};

/** Events that occur before the client is configured, which has to wait for the remote configuration. */
const early: (() => void)[] = [];
const MOST_EARLY = 100;

function send(name: string, data: () => object) {
  const sendNow = () => sendEvent('customerData', name, { cookie, ...data() });
  if (cookie) sendNow();
  else if (early.length < MOST_EARLY) early.push(sendNow);
}

export const customerData = {
  async configure(configuration: { defaultProperties: Properties } & Properties) {
    // The requests to the back end send this storage entry, too.
    cookie = await readOrCreateId('cookieID');
    defaults = configuration.defaultProperties;
    send('configure', () => configuration);
    for (const sendNow of early.splice(0)) sendNow();
  },

  /** Sent with every event. */
  setDefaultProperties(properties: Properties) {
    defaults = properties;
  },
  trackEvent: (event: string, properties: Properties = {}) =>
    send('trackEvent', () => ({ event, properties: { ...defaults, ...properties } })),
  identifyCustomer: (ids: Properties, properties: Properties = {}) =>
    send('identifyCustomer', () => ({ ids, properties })),
  setPushToken: (token: string) => send('setPushToken', () => ({ token })),
  messageOpened: (message: Properties) => send('messageOpened', () => ({ message })),
};
