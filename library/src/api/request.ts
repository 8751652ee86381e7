import { either, flag, number, record, text, type Reader } from '../domain/read';
import { getGuestUserCartId } from '../state/basket/cart';
import { currentSession } from '../state/login';
import { Refused, request, statusOf, type CallOptions, type ChangeOptions, type Endpoint } from './call';
import { HttpFailure } from './http';

export { request };

const refusal = record({ status: either(flag, number), message: text, error: flag });

type Refuses = (body: unknown) => boolean;
const unless =
  (refuses: Refuses) =>
  <Answer>(read: Reader<Answer>): Reader<Answer> =>
  (body) => {
    if (refuses(body)) throw new Refused(body);
    return read(body);
  };

// The services refuse some requests with the HTTP status 200. How the body shows the refusal depends on the service.

/** For carts and the checkout: they refuse with a `message`, which none of their successful answers has. */
export const unlessMessage = unless((body) => refusal(body)?.message !== undefined);

/** For all other services: they refuse with a `status` of false or "0", and may send a `message` with a success, too. */
export const unlessStatusFalse = unless((body) => {
  const status = refusal(body)?.status;
  return status === false || status === 0;
});

/** For changes at the loyalty service, which refuses them with an `error`. */
export const unlessError = unless((body) => !!refusal(body)?.error);

/** For most changes the app only needs to know that they were not refused. */
const anything: Reader<true> = () => true;
export const acceptUnlessMessage = unlessMessage(anything);
export const acceptUnlessStatusFalse = unlessStatusFalse(anything);
export const acceptUnlessError = unlessError(anything);

/** Catches the failure of a deletion if it is a 404: what the shop doesn't find is gone already. */
export function ignoreMissing(failure: unknown) {
  if (statusOf(failure) !== 404) throw failure;
}

/** Deletes something. If it is gone already, that is a success, too. */
export const requestDeletion = (
  endpoint: Endpoint,
  options: Omit<ChangeOptions, 'method'>,
  read = acceptUnlessStatusFalse,
) => request(endpoint, read, { ...options, method: 'DELETE' }).catch(ignoreMissing);

/**
 * Requests an endpoint of the shopper's own cart. The URL for a guest's cart contains its id; a customer's cart is found by
 * their session. A request that only reads uses the present session unless `options` has another.
 */
export async function callCart<Answer>(
  forGuest: (cartId: string) => Endpoint,
  forCustomer: () => Endpoint,
  read: Reader<Answer>,
  options?: CallOptions,
) {
  const session = options?.session ?? currentSession();
  const cartId = getGuestUserCartId();
  // Another tab of the browser may have ordered the guest's cart.
  if (session.isGuest && !cartId)
    throw new HttpFailure('There is no cart', { status: 404, data: '', headers: {} });
  return request(session.isGuest ? forGuest(cartId) : forCustomer(), read, { ...options, session });
}
