import { getDateAndTime } from '../domain/dates';
import { realtimeDatabase } from '../platform/sdk/realtimeDatabase';
import { getEnv } from '../state/app';
import { getMarketConfig } from '../state/market';
import { getSelectedMarket } from '../state/selection';

/** Matches e-mail addresses and the tokens that identify a shopper's card or cart. */
const SECRETS = /[^/?&=]*@[^/?&=]*|(?=[\w%-]*\d)[\w%-]{20,}/g;

/**
 * Records a DELETE answered with 404 in the realtime database, without personal data. Nothing waits for it.
 */
export function recordNotFound(url: string) {
  const now = new Date();
  const random = 100_000 + Math.floor(Math.random() * 900_000);
  realtimeDatabase
    .set(`api-issues/404/${random}/${now.getTime()}`, {
      date: getDateAndTime(now),
      URL: url.replace(SECRETS, '***'),
      type: 'DELETE',
      env: getEnv(),
      market: getMarketConfig()?.code.alpha2 ?? getSelectedMarket(),
    })
    .catch(() => {});
}
