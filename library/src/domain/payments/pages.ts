/** The kinds of payment pages. Each reports its result in another form. */
export type PageKind = 'capture' | 'order' | 'card' | 'mada';

/** The result of a payment page, read from the address to which it redirects. */
export interface PageResult {
  isPaid: boolean;
  /** The order was placed with the payment. */
  orderId?: string;
  /** Identifies the payment, for the order that is still to be placed. */
  token?: string;
  /** The page itself says why nothing was paid. It stays open, because the shopper may still pay there. */
  staysOpen?: boolean;
}

/** Schemes that don't open another app: they lead to the phone's files, run code or show data. */
const NO_APPS = ['file', 'content', 'javascript', 'data', 'blob', 'about'];

/**
 * The link with which a payment page opens another app; undefined if the link must not be opened. Pages for Android may
 * write the app's scheme at the end: "intent://pay#Intent;scheme=bank;end".
 */
export function appLink(link: string, ownSchemes: string[]) {
  const [, address, named] = /^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(link) ?? [];
  const url = named ? `${named}:${address}` : link;
  const [, scheme] = /^([a-z][a-z\d+.-]*):/i.exec(url) ?? [];
  const canBeOpened = scheme && ![...NO_APPS, 'intent', ...ownSchemes].includes(scheme.toLowerCase());
  return canBeOpened ? url : undefined;
}

/** The query's values, without decoding: payment pages don't encode them. */
function queryOf(url: string): Partial<Record<string, string>> {
  const [, query = ''] = url.split(/[?#]/);
  // Only the first "=" separates name and value: a token may end with "=".
  return Object.fromEntries(query.split('&').map((part) => part.split(/=(.*)/)));
}

/** The result of KNET's page, read from its address. The back end is then asked whether the payment succeeded. */
function captureResult(url: string, isRefused: boolean): PageResult | undefined {
  if (url.includes('mobile-app-final')) return { isPaid: true };
  if (isRefused) return undefined;
  if (url.includes('mobile-app-complete')) return { isPaid: true };
  return url.includes('mobile-app-error') ? { isPaid: false, staysOpen: true } : undefined;
}

/** Undefined until the page has ended. `isRefused` tells that it stayed open after a refusal. */
export function pageResult(url: string, kind: PageKind, isRefused = false): PageResult | undefined {
  if (kind === 'capture') return captureResult(url, isRefused);

  const { order_id: order, 'cko-payment-token': token } = queryOf(url);
  // The last status counts. It isn't always a usual part of the query: it can lack the question mark, or be followed by a slash.
  const [, status] = /.*mobile3dstatus=(true|false)/.exec(url) ?? [];
  const orderId = order?.replace('/', '');
  if (kind === 'mada') return token === undefined ? undefined : { isPaid: status !== 'false', token };
  if (status === 'true') return { isPaid: true, ...(orderId && { orderId }), ...(token && { token }) };
  const hasEnded = status === 'false' || (kind === 'card' && (order ?? token) !== undefined);
  return hasEnded ? { isPaid: false } : undefined;
}
