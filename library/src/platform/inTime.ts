import { orElse } from './failures';
import { pause } from './pause';

/** Milliseconds for what stands beside a page's own record. */
export const PATIENCE = 5000;

/** What has no answer by then counts as failed, with undefined: a side service holds nobody up. */
export const inTime = <Answer>(answer: Promise<Answer>, patience = PATIENCE) =>
  Promise.race([answer, pause(patience).then(() => undefined)]).catch(orElse(undefined));
