import { IS_IOS } from '../platform/device';
import { RequestFailure } from '../platform/failures';
import { monitoring } from '../platform/sdk/monitoring';
import { performance } from '../platform/sdk/performance';

const TIME_OUT = 60_000;

export interface HttpResponse {
  status: number;
  /** The parsed JSON, or the text when the body is not JSON. */
  data: unknown;
  headers: Record<string, string>;
}

/** A failed request. If it has no `response`, there is mostly no network, or the time-out has passed. */
export class HttpFailure extends RequestFailure {
  readonly response?: HttpResponse;

  constructor(message: string, response?: HttpResponse) {
    super(message);
    this.response = response;
  }
}

/**
 * The failure of another service without its HTTP status, so that no other code takes it for a status of the shop's own back
 * end. There a 503 means that the shop is closed.
 */
export const withoutStatus = (failure: unknown) =>
  failure instanceof HttpFailure && failure.response ? new HttpFailure(failure.message) : failure;

/** No answer has come in time. The server may still be at work on the request. */
export class TimedOut extends HttpFailure {}

interface HttpOptions {
  method?: string;
  headers?: Record<string, string>;
  /** Strings and forms are sent as they are, anything else as JSON. */
  body?: unknown;
  /** Reports the request to the performance service. */
  measured?: boolean;
  /** Milliseconds until the call fails without an answer. */
  timeOut?: number;
  signal?: AbortSignal;
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * If a URL has a character that it may not have, such as "[" in a query, an iPhone encodes the whole query again. So nothing
 * is left for it to encode.
 */
const fullyEncoded = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

async function exchange(
  url: string,
  { method, headers, body }: HttpOptions,
  signal: AbortSignal,
): Promise<HttpResponse> {
  const sent = new Headers(headers);
  const asItIs = body === undefined || typeof body === 'string' || body instanceof FormData;
  if (!asItIs && !sent.has('content-type')) sent.set('content-type', 'application/json');
  const answer = await fetch(IS_IOS ? fullyEncoded(url) : url, {
    method,
    headers: sent,
    body: asItIs ? body : JSON.stringify(body),
    credentials: 'omit', // otherwise the phone's own cookies replace the cookie header
    keepalive: method === 'DELETE', // a removal is often sent while the page is being closed or reloaded
    signal,
  });
  const data = parsed(await answer.text());
  return { status: answer.status, data, headers: Object.fromEntries(answer.headers.entries()) };
}

/** Sends one HTTP request. A status outside 200 to 299 throws. */
export async function sendHttp(url: string, options: HttpOptions = {}) {
  const { method = 'GET' } = options;
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    giveUp();
  }, options.timeOut ?? TIME_OUT);
  options.signal?.addEventListener('abort', giveUp);
  const metric = options.measured ? performance.newHttpMetric(url, method) : undefined;
  metric?.start();
  const begun = Date.now();
  const reportEnd = (status?: number) => monitoring.resource(url, method, Date.now() - begun, status);
  const response = await exchange(url, options, controller.signal)
    .catch((cause: Error) => {
      reportEnd();
      throw new (isLate ? TimedOut : HttpFailure)(cause.message);
    })
    .finally(() => {
      clearTimeout(timer);
      options.signal?.removeEventListener('abort', giveUp);
    });
  reportEnd(response.status);
  metric?.setHttpResponseCode(response.status);
  metric?.setResponseContentType(response.headers['content-type']);
  metric?.stop();
  if (response.status < 200 || response.status > 299) {
    throw new HttpFailure(`Status ${response.status}`, response);
  }
  return response;
}
