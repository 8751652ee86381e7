/** The kinds of payment pages. Each reports its result in another form. */
export type PageKind = 'capture' | 'order' | 'card' | 'mada';

/** The result of a payment page, read from the address to which it redirects. */
export interface PageResult {
  isPaid: boolean;
  /** The order was placed with the payment. */
  orderId?: string;
  /** Identifies the payment, for the order that is still to be placed. */
  token?: string;
}

/** The values are not encoded. */
function queryOf(url: string): Partial<Record<string, string>> {
  const [, query = ''] = url.split(/[?#]/);
  // A token may end with the same sign that stands before it.
  return Object.fromEntries(query.split('&').map((part) => part.split(/=(.*)/)));
}

/** Undefined until the page has ended. */
export function pageResult(url: string, kind: PageKind): PageResult | undefined {
  // KNET's result is requested from the back end. After an error the page may still end.
  if (kind === 'capture') return /mobile-app-(final|complete)/.test(url) ? { isPaid: true } : undefined;

  const { mobile3dstatus: status, order_id: order, 'cko-payment-token': token } = queryOf(url);
  const orderId = order?.replace('/', '');
  if (kind === 'mada') return token === undefined ? undefined : { isPaid: status !== 'false', token };
  if (status === 'true') return { isPaid: true, ...(orderId && { orderId }), ...(token && { token }) };
  const hasEnded = status === 'false' || (kind === 'card' && (order ?? token) !== undefined);
  return hasEnded ? { isPaid: false } : undefined;
}
