import type { Reader } from '../domain/read';
import { messageForShopper } from '../domain/refusals';
import { events } from '../events';
import { i18n } from '../i18n';
import { appNavigation } from '../navigation';
import { followAbsence } from '../platform/appState';
import { COOKIE_HEADER } from '../platform/cookieHeader';
import { SIDE_REQUEST_TIME_OUT } from '../platform/timeOut';
import { pause } from '../platform/pause';
import { storage } from '../platform/storage';
import { getEnv } from '../state/app';
import type { Session } from '../state/login';
import { getGatewayMarket } from '../state/market';
import { dexsKeyUtils, headerParams } from './environments';
import { sendHttp, HttpFailure, TimedOut, type HttpResponse } from './http';
import { recordNotFound } from './notFoundRecord';

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'DELETE';

/**
 * An endpoint of the shop's own back end, as the endpoint tables build it. Only calls to these carry the
 * shop's headers and emit the app-wide events; a plain string is the URL of an outside service.
 */
export interface Endpoint {
  url: string;
}

async function shopHeaders(): Promise<Record<string, string>> {
  const dexkey = dexsKeyUtils[`${getEnv()}DexKey`];
  return {
    brand: headerParams.brandApp,
    market: getGatewayMarket(),
    language: i18n.locale,
    [COOKIE_HEADER]: (await storage.get('cookieID')) ?? '',
    ...(dexkey && { dexkey }),
  };
}

/** The headers of a request that the platform sends itself, such as the download of a file. */
export const customHeader = async (token: string) => ({
  ...(await shopHeaders()),
  Authorization: `Bearer ${token}`,
});

/**
 * For URLs that contain one of these parts, the calling screen handles the 401 or 404 itself, and no app-wide event is
 * emitted. Every URL contains '', so this part covers all of them.
 */
const LEFT_TO_THE_SCREEN: Record<401 | 404, Record<HttpMethod, string[]>> = {
  401: {
    GET: ['customer', 'token'],
    POST: ['customer', 'token', 'carts', 'mine'],
    PUT: ['password'],
    DELETE: [],
  },
  404: {
    GET: [
      'get-status',
      'reset-password',
      'forgot-password-email',
      'category',
      'promotion',
      'product-exclude-linked',
      'carousel',
      'advanced',
      'mine',
      'stores',
      'orders',
      'customers/me',
      'storeLocator',
      'bag-page',
      'dynamic-label-cart',
      'size-guide',
      '/order/is_first_transaction/',
      '/tkr-search/',
      'search-settings',
      'wishlist',
    ],
    POST: [''],
    PUT: ['coupons', 'selected-payment-method'],
    DELETE: ['addresses', '/items/', 'wishlist'],
  },
};

/** Whether this response status says that the shop is closed for maintenance. */
export const isMaintenanceStatus = (status?: number) => status === 502 || status === 503;

/**
 * Emits the app-wide event for a failed call. A 404 is ignored when the calling screen is no longer in front.
 */
function raise(status: number | undefined, method: HttpMethod, url: string, isCallerInFront: () => boolean) {
  if (isMaintenanceStatus(status)) events.emit('MaintanenceError', {});
  if (status !== 401 && status !== 404) return;
  if (LEFT_TO_THE_SCREEN[status][method].some((word) => url.includes(word))) return;
  if (status === 401) return events.emit('unauthorized', {});
  if (!isCallerInFront()) return;
  events.emit('PagenotFound', { statusCode: status, ...(method !== 'GET' && { requestUrl: url }) });
}

interface Options {
  /** The market of the request, if it is not the present one. */
  market?: string;
  headers?: Record<string, string>;
  /** The appointment service gets the session's token in a header of its own, and no other header. */
  isForAppointments?: boolean;
  /** Failures emit no app-wide event. */
  quiet?: boolean;
  /** Reports the request to the performance service. */
  measured?: boolean;
  /** Treats 202 (accepted, but not done yet) as a failure. */
  needsStatus200?: boolean;
  /** Milliseconds until the call fails without an answer; a minute if not given. */
  timeOut?: number;
  /** Once aborted nothing is sent any more, and a request that only reads is cancelled. */
  signal?: AbortSignal;
}

export interface ReadOptions extends Options {
  method?: undefined;
  /** The body of a POST that changes nothing: it can be cancelled like a GET. */
  question?: unknown;
  /** The session of the shopper whose data is requested. After its end the request fails: nobody needs the answer. */
  session?: Session;
}

export interface ChangeOptions extends Options {
  /** GET if the service does something when it gets one, such as send a code. */
  method: HttpMethod;
  /** Of a POST or PUT. */
  body?: unknown;
  /**
   * The session in which the shopper began the change. The request carries the token of this session, even if another
   * shopper has signed in since, and isn't sent after this session has ended. Undefined for a change that needs no session.
   */
  session: Session | undefined;
  /** Sends the change even after the session has ended, for example because the app has already shown it as done. */
  outlivesSession?: boolean;
  /**
   * What to do when nobody knows whether the change was made: the answer is lost or can't be read, or a gateway has stopped
   * waiting for the service.
   * - `sendAgain`: for a change that does no harm when it is made twice. This is the default for a DELETE.
   * - `sendAgainUnlessLate`: for a change that does harm only when the shop works on it twice at the same time. After a
   *   time-out it isn't sent again, because the shop may still be at work on the first request.
   * - A function: looks up what the shop has. It resolves to the body that the answer would have had, or to undefined if the
   *   change was not made.
   *
   * Without a value, a POST or PUT just fails.
   */
  ifUnanswered?: 'sendAgain' | 'sendAgainUnlessLate' | (() => Promise<unknown>);
}

export type CallOptions = ReadOptions | ChangeOptions;

/**
 * The options for data that a page shows beside its own record and can do without: the request has five seconds, and its
 * failure emits no app-wide event.
 */
export const SIDE_REQUEST = { quiet: true, timeOut: SIDE_REQUEST_TIME_OUT } as const;

/** Nothing was sent, for example because the session in which the request was begun has ended. */
export class NotSent extends HttpFailure {}

/** The shop has refused the request, but with the HTTP status of a success. */
export class Refused extends HttpFailure {
  constructor(data: unknown) {
    super('Refused', { status: 200, data, headers: {} });
  }
}

/**
 * Milliseconds for the second attempt at a change, or for its look-up. It is short, because the shopper has already waited
 * for the first answer.
 */
const SECOND_ATTEMPT_TIME_OUT = 10_000;

/** Whether the app or a gateway has stopped waiting: the shop may still be at work on the change. */
const isLate = (failure: unknown) => failure instanceof TimedOut || statusOf(failure) === 504;

/** Does what `ifUnanswered` says after a change has failed. A refusal and a 404 are answers: they stay failures. */
async function repeatOrLookUp<Answer>(
  failure: unknown,
  { method, ifUnanswered = method === 'DELETE' ? 'sendAgain' : undefined }: ChangeOptions,
  send: () => Promise<Answer>,
  read: (response: HttpResponse) => Answer,
): Promise<Answer> {
  if (!ifUnanswered || isRefusal(failure) || statusOf(failure) === 404) throw failure;
  if (ifUnanswered === 'sendAgainUnlessLate' && isLate(failure)) throw failure;
  if (typeof ifUnanswered === 'string') return send();
  const fail = () => {
    throw failure;
  };
  const data = await Promise.race([ifUnanswered(), pause(SECOND_ATTEMPT_TIME_OUT).then(fail)]).catch(fail);
  if (data !== undefined) return read({ status: 200, data, headers: {} });
  // The shop has answered the look-up, so it isn't closed: this failure has no status that would open the maintenance page.
  throw isMaintenanceStatus(statusOf(failure)) ? new HttpFailure('The change was not made') : failure;
}

/**
 * Sends a request, and resolves to the record that the reader makes of the response body. Only the statuses 200 and 202 are
 * a success. Anything else throws an `HttpFailure`, and so does a body that the reader can't use.
 */
export async function request<Answer>(
  endpoint: Endpoint | string,
  read: Reader<Answer>,
  options: CallOptions = {},
): Promise<Answer> {
  const { market, session, headers, quiet, measured, needsStatus200, timeOut, signal } = options;
  const change = options.method && options;
  const question = options.method ? undefined : options.question;
  const method = change?.method ?? (question === undefined ? 'GET' : 'POST');
  const { isFocused } = appNavigation.fromHere();
  const isOver = () => !!session?.signal.aborted;
  const wasAppAway = followAbsence();
  const isShopEndpoint = typeof endpoint !== 'string';
  const url = isShopEndpoint ? endpoint.url : endpoint;
  let sent = headers;
  if (options.isForAppointments) sent = { 'BA-Authorization': session?.token ?? '' };
  else if (isShopEndpoint) {
    const authorization = session?.token && { Authorization: `Bearer ${session.token}` };
    sent = { ...headers, ...(await shopHeaders()), ...(market && { market }), ...authorization };
  }
  const isCancelled = () => signal?.aborted || (isOver() && !change?.outlivesSession);
  if (isCancelled()) throw new NotSent('Aborted');
  function answerIn(response: HttpResponse) {
    const answer = read(response.data);
    if (answer === undefined) throw new HttpFailure('The response body has an unexpected shape', response);
    return answer;
  }
  async function send(attemptTimeOut = timeOut) {
    const response = await sendHttp(url, {
      method,
      headers: sent,
      body: change ? change.body : question,
      measured,
      timeOut: attemptTimeOut,
      signal: change ? undefined : signal,
    });
    if (signal?.aborted || (isOver() && !change)) throw new HttpFailure('Aborted');
    if (response.status === 200 || (response.status === 202 && !needsStatus200)) return answerIn(response);
    throw new HttpFailure(`Status ${response.status}`, response);
  }
  try {
    return await send().catch(async (failure) => {
      if (isCancelled()) throw failure;
      if (!change) {
        const isRepeated = statusOf(failure) === undefined && (await wasAppAway()) && !isCancelled();
        if (isRepeated) return send();
        throw failure;
      }
      // With `sendAgainUnlessLate` the shop must not work on the change twice at the same time. If the second attempt were
      // given up early, the caller could send the change once more while the shop is still at work on it.
      const keepsItsTime = change.ifUnanswered === 'sendAgainUnlessLate';
      const attemptTimeOut = keepsItsTime
        ? timeOut
        : Math.min(timeOut ?? SECOND_ATTEMPT_TIME_OUT, SECOND_ATTEMPT_TIME_OUT);
      return repeatOrLookUp(failure, change, () => send(attemptTimeOut), answerIn);
    });
  } catch (failure) {
    const status = statusOf(failure);
    if (isShopEndpoint && method === 'DELETE' && status === 404) recordNotFound(url);
    if (isShopEndpoint && !quiet && !signal?.aborted && !isOver()) raise(status, method, url, isFocused);
    throw failure;
  }
}

/** The status of a refused request; undefined when no server answered. */
export const statusOf = (failure: unknown) =>
  failure instanceof HttpFailure ? failure.response?.status : undefined;

/**
 * Whether the answer proves that nothing was done. After any other failure the request may have been carried out: its
 * answer was lost or can't be read, or comes from a gateway that didn't wait for the service. A 404 is no proof, because it
 * means something else in each service.
 */
export function isRefusal(failure: unknown) {
  if (failure instanceof NotSent || failure instanceof Refused) return true;
  const status = statusOf(failure) ?? 0;
  return status >= 400 && status < 500 && status !== 404 && status !== 408;
}

/**
 * Whether the shop has refused what was requested, so that another try would be refused, too. After the status 429 it wouldn't:
 * the gateway had too many requests.
 */
export const isFinalRefusal = (failure: unknown) => isRefusal(failure) && statusOf(failure) !== 429;

/** The shop's message for the shopper; undefined when no server answered, or when it gave no reason. */
export function messageOf(failure: unknown) {
  const response = failure instanceof HttpFailure ? failure.response : undefined;
  return messageForShopper(response?.data, response?.status);
}
