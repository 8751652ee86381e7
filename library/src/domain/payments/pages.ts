/** The kinds of payment pages. Each reports its result in another form. */
export type PageKind = 'capture' | 'order' | 'card' | 'mada';

/** The result of a payment page, read from the address to which it redirects. */
export interface PageResult {
  isPaid: boolean;
  /** The order was placed with the payment. */
  orderId?: string;
  /** Identifies the payment, for the order that is still to be placed. */
  token?: string;
  /** The page itself says why nothing was paid. It stays open until the shopper leaves it, or until it ends. */
  staysOpen?: boolean;
}

/** They lead to the phone's files, run code or show data. */
const NO_APPS = ['file', 'content', 'javascript', 'data', 'blob', 'about'];

/**
 * A link of a payment page that opens another app; undefined when it mustn't. Pages for Android may write its scheme at the
 * end: "intent://pay#Intent;scheme=bank;end".
 */
export function appLink(link: string, ownSchemes: string[]) {
  const [, address, named] = /^intent:([^#]*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(link) ?? [];
  const url = named ? `${named}:${address}` : link;
  const [, scheme] = /^([a-z][a-z\d+.-]*):/i.exec(url) ?? [];
  const isOpen = scheme && ![...NO_APPS, 'intent', ...ownSchemes].includes(scheme.toLowerCase());
  return isOpen ? url : undefined;
}

/** The values are not encoded. */
function queryOf(url: string): Partial<Record<string, string>> {
  const [, query = ''] = url.split(/[?#]/);
  // A token may end with the same sign that stands before it.
  return Object.fromEntries(query.split('&').map((part) => part.split(/=(.*)/)));
}

/** KNET's addresses. Whether it was paid is requested from the back end. */
function captureResult(url: string, isRefused: boolean): PageResult | undefined {
  if (url.includes('mobile-app-final')) return { isPaid: true };
  if (isRefused) return undefined;
  if (url.includes('mobile-app-complete')) return { isPaid: true };
  return url.includes('mobile-app-error') ? { isPaid: false, staysOpen: true } : undefined;
}

/** Undefined until the page has ended. `isRefused` tells that it stayed open after a refusal. */
export function pageResult(url: string, kind: PageKind, isRefused = false): PageResult | undefined {
  if (kind === 'capture') return captureResult(url, isRefused);

  const { mobile3dstatus: status, order_id: order, 'cko-payment-token': token } = queryOf(url);
  const orderId = order?.replace('/', '');
  if (kind === 'mada') return token === undefined ? undefined : { isPaid: status !== 'false', token };
  if (status === 'true') return { isPaid: true, ...(orderId && { orderId }), ...(token && { token }) };
  const hasEnded = status === 'false' || (kind === 'card' && (order ?? token) !== undefined);
  return hasEnded ? { isPaid: false } : undefined;
}
