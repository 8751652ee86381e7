import { tell } from './wire';

export const reviewAnalytics = {
  initiate: (passKey: string, clientId: string, staging: boolean) =>
    tell('reviewAnalytics', 'initiate', { passKey, clientId, staging }),
};
