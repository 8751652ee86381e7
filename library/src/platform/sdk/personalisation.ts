import { storage } from '../storage';
import { ask, tell } from './wire';

const SERVICE = 'personalisation';
const EVALUATORS = 'personalisationEvaluators';

/** What the app says about the shopper's surroundings. It outlives a restart, so that the first banners know it. */
let evaluators: Promise<Partial<Record<string, string[]>>> | undefined;

const kept = () => (evaluators ??= storage.get(EVALUATORS).then((text) => JSON.parse(text ?? '{}')));

let accepted: Promise<unknown> | undefined;

/** The service answers nothing before it knows the app. It chooses by the evaluators, so every question carries them. */
async function askAbout<Answer>(name: string, data: object) {
  await accepted;
  return ask<Answer>(SERVICE, name, { ...data, evaluators: await kept() });
}

/** Screens ask for the same few each time they come to the front. Other surroundings may change the answers. */
let variables: Partial<Record<string, Promise<{ value?: string }>>> = {};

export interface PageContext {
  type: string;
  /** Language and market, as in "en_AE". */
  lng: string;
  data?: string[];
}

export const personalisation = {
  /** Questions wait until the service has accepted the key, and fail when it doesn't. */
  setSecretKey(key: string) {
    accepted = ask(SERVICE, 'setSecretKey', { key, dataCentre: 'EU' });
    accepted.catch(() => undefined);
  },

  /** The default stands in for a variable that the service doesn't know, and for a service that doesn't answer. */
  async getSmartVariable(name: string, byDefault: string) {
    variables[name] ??= askAbout('getSmartVariable', { name });
    const { value } = await variables[name].catch(() => ({ value: undefined }));
    if (value === undefined) delete variables[name];
    return value ?? byDefault;
  },

  async setEvaluators(said: Record<string, string[]>) {
    const before = await kept();
    if (Object.entries(said).every(([id, values]) => String(before[id]) === String(values))) return;
    variables = {};
    const after = { ...before, ...said };
    evaluators = Promise.resolve(after);
    await storage.set(EVALUATORS, JSON.stringify(after));
  },

  sendRecommendationRequest: <Item>(selector: string, context: PageContext) =>
    askAbout<{ item: Item }[]>('sendRecommendationRequest', { selector, context }),

  loadBanner: <Banner>(campaign: string) => askAbout<Banner>('loadBanner', { campaign }),

  pageView: (page: string, context: PageContext) => tell(SERVICE, 'pageView', { page, context }),
  trackEvent: (event: string, properties: object) => tell(SERVICE, 'trackEvent', { event, properties }),
};
