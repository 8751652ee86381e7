import { entries, json, list, or, text } from '../../domain/read';
import { storage } from '../storage';
import { sendEvent, sendRequest } from './wire';

const SERVICE = 'personalisation';
const EVALUATORS = 'personalisationEvaluators';

/**
 * The attributes by which the service selects banners. They are stored, so that they are known when the first
 * banners are requested after a restart.
 */
const storedEvaluators = or(json(entries(list(text))), {});
let evaluators: Promise<ReturnType<typeof storedEvaluators>> | undefined;

const readEvaluators = () => (evaluators ??= storage.get(EVALUATORS).then(storedEvaluators));

let key = '';

/** The service refuses requests without the app's key, and selects by the evaluators. */
async function requestWithEvaluators(name: string, data: object) {
  return sendRequest(SERVICE, name, { ...data, key, dataCentre: 'EU', evaluators: await readEvaluators() });
}

/**
 * Screens request the same few variables each time they are shown. The cache is cleared when the evaluators
 * change.
 */
let variables: Partial<Record<string, Promise<string | undefined>>> = {};
const variableValues = or(entries(text), {});

let names: string[] = [];
let values: Promise<ReturnType<typeof variableValues>>;

/** Sends one request for all variables that are read in the same task, not one for each. */
async function requestVariable(name: string) {
  if (!names.length) {
    values = Promise.resolve()
      .then(() => requestWithEvaluators('getSmartVariables', { names: names.splice(0) }))
      .then(variableValues);
  }
  names.push(name);
  return (await values)[name];
}

export interface PageContext {
  type: string;
  /** Language and market, as in "en_AE". */
  lng: string;
  data?: string[];
}

export const personalisation = {
  setSecretKey(secret: string) {
    key = secret;
  },

  /** Returns the default when the variable is unknown or the request fails. */
  async getSmartVariable(name: string, byDefault: string) {
    variables[name] ??= requestVariable(name);
    const value = await variables[name].catch(() => undefined);
    if (value === undefined) delete variables[name];
    return value ?? byDefault;
  },

  async setEvaluators(changes: Record<string, string[]>) {
    const before = await readEvaluators();
    if (Object.entries(changes).every(([id, values]) => String(before[id]) === String(values))) return;
    variables = {};
    const after = { ...before, ...changes };
    evaluators = Promise.resolve(after);
    await storage.set(EVALUATORS, JSON.stringify(after));
  },

  sendRecommendationRequest: (selector: string, context: PageContext) =>
    requestWithEvaluators('sendRecommendationRequest', { selector, context }),

  loadBanner: (campaign: string) => requestWithEvaluators('loadBanner', { campaign }),

  pageView: (page: string, context: PageContext) => sendEvent(SERVICE, 'pageView', { page, context }),
  trackEvent: (event: string, properties: object) => sendEvent(SERVICE, 'trackEvent', { event, properties }),
};
