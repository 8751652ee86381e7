/** What a payment page is there for. Each kind says in its own way how it went. */
export type PageKind = 'capture' | 'order' | 'card' | 'mada';

/** How a payment went, as its page tells by the address to which it sends the shopper. */
export interface PageResult {
  isPaid: boolean;
  /** The order was placed with the payment. */
  orderId?: string;
  /** Stands for the payment, for an order that is still to be placed. */
  token?: string;
}

/** The values are not encoded. */
function queryOf(url: string): Partial<Record<string, string>> {
  const [, query = ''] = url.split(/[?#]/);
  // A token may end with the same sign that stands before it.
  return Object.fromEntries(query.split('&').map((part) => part.split(/=(.*)/)));
}

/** Nothing while the shopper is still about to pay. */
export function pageResult(url: string, kind: PageKind): PageResult | undefined {
  // Whether the money came is asked of the back end. After an error the page may still come to its end.
  if (kind === 'capture') return /mobile-app-(final|complete)/.test(url) ? { isPaid: true } : undefined;

  const { mobile3dstatus: status, order_id: order, 'cko-payment-token': token } = queryOf(url);
  const orderId = order?.replace('/', '');
  if (kind === 'mada') return token === undefined ? undefined : { isPaid: status !== 'false', token };
  if (status === 'true') return { isPaid: true, ...(orderId && { orderId }), ...(token && { token }) };
  const hasEnded = status === 'false' || (kind === 'card' && (order ?? token) !== undefined);
  return hasEnded ? { isPaid: false } : undefined;
}
