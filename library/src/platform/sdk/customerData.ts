import { randomUUID } from '../cipher';
import { report } from '../failures';
import { storage } from '../storage';
import { tell } from './wire';

type Properties = Record<string, unknown>;

/** Calls to the back end carry it too. */
const COOKIE = 'cookieID';

/** The name under which the service knows this device, once the client is configured. */
let cookie: string | undefined;
let defaults: Properties = {};

/** What is said before the client is configured is dropped. */
function say(name: string, data: object) {
  if (cookie) tell('customerData', name, { cookie, ...data });
}

export const customerData = {
  async configure(configuration: { defaultProperties: Properties } & Properties) {
    const known = (await storage.get(COOKIE)) || randomUUID();
    await storage.set(COOKIE, known).catch(report);
    cookie = known;
    defaults = configuration.defaultProperties;
    say('configure', configuration);
  },

  /** They go with every event. */
  setDefaultProperties(properties: Properties) {
    defaults = properties;
  },
  trackEvent: (event: string, properties: Properties = {}) =>
    say('trackEvent', { event, properties: { ...defaults, ...properties } }),
  identifyCustomer: (ids: Properties, properties: Properties = {}) =>
    say('identifyCustomer', { ids, properties }),
};
