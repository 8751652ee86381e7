import { storage } from '../storage';
import { ask, tell } from './wire';

const SERVICE = 'personalisation';
const EVALUATORS = 'personalisationEvaluators';

/** What the app says about the shopper's surroundings. It outlives a restart, so that the first banners know it. */
let evaluators: Promise<Partial<Record<string, string[]>>> | undefined;

const kept = () => (evaluators ??= storage.get(EVALUATORS).then((text) => JSON.parse(text ?? '{}')));

/** The service chooses by the evaluators, so every question carries them. */
const askAbout = async <Answer>(name: string, data: object) =>
  ask<Answer>(SERVICE, name, { ...data, evaluators: await kept() });

/** Screens ask for the same few each time they come to the front. Other surroundings may change the answers. */
let variables: Partial<Record<string, Promise<{ value?: string }>>> = {};

export interface PageContext {
  type: string;
  /** Language and market, as in "en_AE". */
  lng: string;
  data?: string[];
}

export const personalisation = {
  /** Resolves when the service has accepted the app's key. */
  setSecretKey: (key: string) => ask(SERVICE, 'setSecretKey', { key, dataCentre: 'EU' }),

  /** The default stands in for a variable that the service doesn't know, and for a service that doesn't answer. */
  getSmartVariable(name: string, byDefault: string) {
    variables[name] ??= askAbout('getSmartVariable', { name });
    return variables[name].then(
      ({ value }) => value ?? byDefault,
      () => {
        delete variables[name];
        return byDefault;
      },
    );
  },

  async setEvaluator(id: string, values: string[]) {
    evaluators = kept().then((known) => {
      if (String(known[id]) === String(values)) return known;
      variables = {};
      return { ...known, [id]: values };
    });
    await storage.set(EVALUATORS, JSON.stringify(await evaluators));
  },

  sendRecommendationRequest: <Item>(selector: string, context: PageContext) =>
    askAbout<{ item: Item }[]>('sendRecommendationRequest', { selector, context }),

  loadBanner: <Banner>(campaign: string) => askAbout<Banner>('loadBanner', { campaign }),

  pageView: (page: string, context: PageContext) => tell(SERVICE, 'pageView', { page, context }),
  trackEvent: (event: string, properties: object) => tell(SERVICE, 'trackEvent', { event, properties }),
};
