import { randomUUID } from '../cipher';
import { report } from '../failures';
import { storage } from '../storage';
import { sendEvent } from './wire';

type Properties = Record<string, unknown>;

/** Also sent with each request to the back end. */
const COOKIE = 'cookieID';

/** The service's id for this device, set when the client is configured. */
let cookie: string | undefined;
let defaults: Properties = {};

/** Events before the configuration of the client are dropped. */
function send(name: string, data: object) {
  if (cookie) sendEvent('customerData', name, { cookie, ...data });
}

export const customerData = {
  async configure(configuration: { defaultProperties: Properties } & Properties) {
    const known = (await storage.get(COOKIE)) || randomUUID();
    await storage.set(COOKIE, known).catch(report);
    cookie = known;
    defaults = configuration.defaultProperties;
    send('configure', configuration);
  },

  /** Sent with every event. */
  setDefaultProperties(properties: Properties) {
    defaults = properties;
  },
  trackEvent: (event: string, properties: Properties = {}) =>
    send('trackEvent', { event, properties: { ...defaults, ...properties } }),
  identifyCustomer: (ids: Properties, properties: Properties = {}) =>
    send('identifyCustomer', { ids, properties }),
};
