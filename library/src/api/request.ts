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

// A refusal may come with the HTTP status 200. How the body tells it depends on the service.

/** For carts and the checkout: they refuse with a `message`, which none of their successful answers has. */
export const unlessMessage = unless((body) => refusal(body)?.message !== undefined);

/** For all other services: they refuse with a `status` of false or "0", and may send a `message` with a success, too. */
export const unlessStatusFalse = unless((body) => {
  const status = refusal(body)?.status;
  return status === false || status === 0;
});

/** For what the loyalty service is asked to change: it refuses with an `error`. */
export const unlessError = unless((body) => !!refusal(body)?.error);

/** The answers to most changes hold nothing else that the app needs. */
const anything: Reader<true> = () => true;
export const noMessage = unlessMessage(anything);
export const statusNotFalse = unlessStatusFalse(anything);
export const noError = unlessError(anything);

/** For what takes something away: if the shop doesn't find it, it is gone already. */
export function ignoreMissing(failure: unknown) {
  if (statusOf(failure) !== 404) throw failure;
}

/** Deletes something, or finds it gone. */
export const requestDeletion = (
  endpoint: Endpoint,
  options: Omit<ChangeOptions, 'method'>,
  notRefused = statusNotFalse,
) => request(endpoint, notRefused, { ...options, method: 'DELETE' }).catch(ignoreMissing);

/**
 * An endpoint of the shopper's own cart: a guest's has its id in the address, a customer's is found by their session. A
 * request that only reads takes the present one.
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
