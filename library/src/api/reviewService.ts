import { entries, flag, list, record, text, type Read, type Reader } from '../domain/read';
import { getBazaarVoiceConfigs, getBazaarVoiceDrupalConfigs } from '../state/app';
import { isRefusal, type CallOptions } from './call';
import { HttpFailure, withoutStatus } from './http';
import { request } from './request';

const error = record({ Code: text, Message: text });
type ServiceError = Read<typeof error>;

const errors = record({
  HasErrors: flag,
  Errors: list(error),
  /** What is wrong in the fields of a form. */
  FormErrors: record({ FieldErrors: entries(error) }),
});

/** The text that the shop has for an error, or the service's own. */
const messageFor = ({ Code = '', Message }: ServiceError) =>
  getBazaarVoiceDrupalConfigs().bv_error_messages?.[Code] || Message || undefined;

/** The review service has refused a request, or the request was not sent: nothing was done. */
export class ReviewRefusal extends HttpFailure {
  readonly code?: string;
  /** The messages for the fields of a form. */
  readonly fields: Partial<Record<string, string>>;

  constructor({ Errors = [], FormErrors }: Read<typeof errors>) {
    const inFields = Object.entries(FormErrors?.FieldErrors ?? {});
    const first = Errors[0] ?? inFields[0]?.[1];
    const data = { message: first && messageFor(first) };
    super(`The review service refused the request: ${first?.Code}`, { status: 200, headers: {}, data });
    this.code = first?.Code;
    this.fields = Object.fromEntries(inFields.map(([name, fault]) => [name, fault && messageFor(fault)]));
  }
}

/** Reads an answer of the review service, which reports its errors with the status 200. */
const answerOf =
  <Answer>(read: Reader<Answer>) =>
  (input: unknown) => {
    const { HasErrors, ...refusal } = errors(input) ?? {};
    return { refusal: HasErrors || refusal.Errors?.length ? refusal : undefined, answer: read(input) };
  };

/** `repeats` says how often the request is sent again when the service answers with its temporary error. */
type Options = CallOptions & { repeats?: number };

/** Requests something from the review service. Throws a `ReviewRefusal` for its errors. */
export async function requestReviews<Answer>(
  url: string,
  read: Reader<Answer>,
  { repeats = getBazaarVoiceConfigs().max_retry || 3, ...options }: Options = {},
) {
  for (let left = repeats; ; left--) {
    const { refusal, answer } = await request(url, answerOf(read), options).catch((failure) => {
      throw isRefusal(failure) ? new ReviewRefusal({}) : withoutStatus(failure);
    });
    if (refusal?.Errors?.[0]?.Code === 'ERROR_UNKNOWN' && left > 0) continue;
    if (refusal) throw new ReviewRefusal(refusal);
    if (answer === undefined)
      throw new HttpFailure('The answer of the review service has an unexpected shape');
    return answer;
  }
}
