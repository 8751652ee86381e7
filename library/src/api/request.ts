import { events } from '../events';
import { i18n } from '../i18n';
import { COOKIE_HEADER } from '../platform/cookieHeader';
import { storage } from '../platform/storage';
import { getEnv, getGatewayMarket } from '../state/selectors';
import { http, HttpFailure, type HttpResponse } from './http';
import { recordNotFound } from './notFoundRecord';

export const HTTP_METHODS = { GET: 'GET', POST: 'POST', PUT: 'PUT', DELETE: 'DELETE' } as const;
export type HttpMethod = keyof typeof HTTP_METHODS;

export const SOMETHING_WENT_WRONG = 'Something went wrong, please try again later.';

// The brand fills these three records before the first screen is drawn.

export const headerParams = { brandApp: '', dexsBrand: '' };

/** The gateway's address in each environment, ending in "/", and the addresses of outside services. */
export const api_environments = {
  prod: '',
  preprod: '',
  uat: '',
  dev: '',
  test: '',
  local: 'http://localhost:3000/',
  google_api: '',
  google_translation: '',
  benefitpay: '',
  video_player: '',
};

/** The gateway's key in each environment. */
export const dexsKeyUtils: Record<string, string> = {
  prodDexKey: '',
  preprodDexKey: '',
  uatDexKey: '',
  devDexKey: '',
  testDexKey: '',
};

let lastEnvironment = 'prod';

/** The gateway's address in the current environment. */
export function getBaseURL() {
  lastEnvironment = getEnv() || lastEnvironment;
  return api_environments[lastEnvironment as keyof typeof api_environments];
}

/**
 * An address of the shop's own services, as the endpoint tables make it. Only calls to these carry the
 * shop's headers and raise the app-wide signals; a plain text is the address of an outsider.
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

const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

/** The shop's headers for callers that make their own HTTP call. */
export const customHeaderWithoutToken = async () => ({ headers: await shopHeaders() });
export const customHeader = async (token: string) => ({
  headers: { ...(await shopHeaders()), ...bearer(token) },
});

/** Words of addresses whose refusal is left to the screen that asked. Every address holds ''. */
const LEFT_TO_THE_SCREEN: Record<401 | 404, Record<HttpMethod, string[]>> = {
  401: {
    GET: ['customer', 'token'],
    POST: ['customer', 'token', 'carts', 'mine'],
    PUT: [],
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
      'bag-page',
      'dynamic-label-cart',
      'size-guide',
      '/order/is_first_transaction/',
      '/tkr-search/',
    ],
    POST: [''],
    PUT: ['coupons', 'selected-payment-method'],
    DELETE: [],
  },
};

/** Tells the whole app of a failure that concerns more than the caller. */
function raise(status: number | undefined, method: HttpMethod, url: string) {
  if (status === 502 || status === 503) events.emit('MaintanenceError', {});
  if (status !== 401 && status !== 404) return;
  if (LEFT_TO_THE_SCREEN[status][method].some((word) => url.includes(word))) return;
  if (status === 401) return events.emit('unauthorized', {});
  if (method === 'DELETE') recordNotFound(url);
  events.emit('PagenotFound', { statusCode: status, ...(method !== 'GET' && { requestUrl: url }) });
}

export interface ApiResponse<Data = unknown> {
  response: HttpResponse<Data>;
}

/** What the back end says of a failed call, whichever form the failure has; nothing when none answered. */
export function messageOf(failure: unknown): string | undefined {
  if (typeof failure === 'string') return failure;
  const answer = failure instanceof HttpFailure ? failure.response : failure;
  const { data, message } = (answer ?? {}) as { data?: { message?: string } | null; message?: string };
  return data?.message || message || undefined;
}

/**
 * The one road to the back end. Only the statuses 200 and 202 are a success.
 *
 * A refusal fails a GET or POST with the `HttpFailure`, a PUT or DELETE with its `response` alone, which
 * is missing when no server answered. Another status below 300 fails with its message: a DELETE with the
 * record `{ isSuccess: false, message }`, the others with the text.
 */
export async function request<Data = unknown>(
  endpoint: Endpoint | string,
  method: HttpMethod,
  /** The body of a POST or PUT. A GET with `DY` raises no signal. */
  params?: unknown,
  extraHeaders: Record<string, string> = {},
  withToken = false,
  token = '',
  /** The appointment service knows the shopper by a header of its own and wants no other. */
  baMode = false,
): Promise<ApiResponse<Data>> {
  const isShops = typeof endpoint !== 'string';
  const url = isShops ? endpoint.url : endpoint;
  const sendsBody = method === 'POST' || method === 'PUT';

  let headers = extraHeaders;
  if (baMode) headers = { 'BA-Authorization': token };
  else if (isShops) headers = { ...extraHeaders, ...(await shopHeaders()), ...(withToken && bearer(token)) };

  const response = await http<Data>(url, { method, headers, body: sendsBody ? params : undefined }).catch(
    (failure: HttpFailure) => {
      const isQuiet = method === 'GET' && (params as { DY?: boolean } | undefined)?.DY === true;
      if (isShops && !isQuiet) raise(failure.response?.status, method, url);
      throw method === 'GET' || method === 'POST' ? failure : failure.response;
    },
  );
  if (response.status === 200 || response.status === 202) return { response };

  const message = messageOf(response) ?? SOMETHING_WENT_WRONG;
  throw method === 'DELETE' ? { isSuccess: false, message } : message;
}

/** The answer's body of a call that needs no token. */
export const fetchData = async <Data>(endpoint: Endpoint | string, method: HttpMethod, params?: unknown) =>
  (await request<Data>(endpoint, method, params)).response.data;
