import { orElse } from './failures';
import { pause } from './pause';

/** Milliseconds for which a page waits for data that it shows beside its main content. */
export const SIDE_REQUEST_TIME_OUT = 5000;

/**
 * Resolves with the answer, or with undefined if it fails or isn't there within the given milliseconds. So a slow service
 * never holds up the page.
 */
export const withTimeOut = <Answer>(answer: Promise<Answer>, timeOut = SIDE_REQUEST_TIME_OUT) =>
  Promise.race([answer, pause(timeOut).then(() => undefined)]).catch(orElse(undefined));
