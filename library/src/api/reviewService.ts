import { list, record, text, type Reader } from '../domain/read';
import { getBazaarVoiceConfigs } from '../state/app';
import type { CallOptions } from './call';
import { HttpFailure } from './http';
import { request } from './request';

const errors = record({ Errors: list(record({ Code: text })) });

/** An answer of the review service: it reports errors with the status 200. */
const answerOf =
  <Answer>(read: Reader<Answer>) =>
  (input: unknown) => ({ error: errors(input)?.Errors?.[0], answer: read(input) });

/**
 * Requests something from the review service. A request that it answers with its temporary error is repeated; any other
 * error is an `HttpFailure`.
 */
export async function requestReviews<Answer>(url: string, read: Reader<Answer>, options?: CallOptions) {
  for (let repeats = getBazaarVoiceConfigs().max_retry || 3; ; repeats--) {
    const { error, answer } = await request(url, answerOf(read), options);
    if (error?.Code === 'ERROR_UNKNOWN' && repeats > 0) continue;
    if (error || answer === undefined) throw new HttpFailure(`The review service failed: ${error?.Code}`);
    return answer;
  }
}
