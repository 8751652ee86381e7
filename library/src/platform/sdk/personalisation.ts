import { storage } from '../storage';
import { ask, tell } from './wire';

const SERVICE = 'personalisation';
const EVALUATORS = 'personalisationEvaluators';

/** What the app says about the shopper's surroundings. It outlives a restart, so that the first banners know it. */
let evaluators: Promise<Record<string, string[]>> | undefined;
const kept = () =>
  (evaluators ??= storage.get(EVALUATORS).then(
    (text) => (text ? (JSON.parse(text) as Record<string, string[]>) : {}),
    () => ({}),
  ));

/** The service chooses by the evaluators, so every question carries them. */
const askAbout = async <Answer>(name: string, data: object) =>
  ask<Answer>(SERVICE, name, { ...data, evaluators: await kept() });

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
  getSmartVariable: (name: string, byDefault: string) =>
    askAbout<{ value?: string }>('getSmartVariable', { name }).then(
      ({ value }) => value ?? byDefault,
      () => byDefault,
    ),

  async setEvaluator(id: string, values: string[]) {
    evaluators = kept().then((others) => ({ ...others, [id]: values }));
    await storage.set(EVALUATORS, JSON.stringify(await evaluators));
  },

  sendRecommendationRequest: <Item>(selector: string, context: PageContext) =>
    askAbout<{ item: Item }[]>('sendRecommendationRequest', { selector, context }),

  loadBanner: <Banner>(campaign: string) => askAbout<Banner>('loadBanner', { campaign }),

  pageView: (page: string, context: PageContext) => tell(SERVICE, 'pageView', { page, context }),
  trackEvent: (event: string, properties: object) => tell(SERVICE, 'trackEvent', { event, properties }),
};
