import { APPLY_COUPON, APPLY_COUPON_GUEST, DELETE_COUPON, DELETE_COUPON_GUEST } from '../../api/basket';
import { isFinalRefusal, statusOf } from '../../api/call';
import { callCart, acceptUnlessMessage } from '../../api/request';
import { getVoucherCode, setVoucherCode } from '../../state/basket/cart';
import { waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';
import { isCartExpired } from './carts';
import { reloadCart } from './load';

const changes = perSession((): { last: Promise<unknown> } => ({ last: Promise.resolve() }));

/** Resolves when the shop has answered the last change of the code. */
export const waitForCodeChange = () => changes().last;

/**
 * Sends changes of the code one after the other, because the shop keeps the one that arrives last. `code` is the code that is
 * in use after this change, or empty.
 */
function inOrder(code: string, change: (session: Session) => Promise<unknown>) {
  const session = currentSession();
  const before = changes(session.signal);
  const own = before.last
    .then(waitForOrder)
    .then(() => change(session))
    .then(() => {
      if (!session.signal.aborted) store.dispatch(setVoucherCode(code));
    });
  before.last = Promise.allSettled([own]);
  return own;
}

/**
 * Whether the shop gives no discount for a code. It answers with a 404 then, but also when the cart is gone: only the
 * message differs. A 401 says that the session has ended.
 */
export function isCodeRefused(failure: unknown) {
  const status = statusOf(failure);
  return status !== 401 && (status === 404 || isFinalRefusal(failure)) && !isCartExpired(failure);
}

/** After any failure but a refusal the shop may have made the change: its cart says which code is in use. */
async function isInUse(code: string) {
  const isLoaded = await reloadCart();
  return isLoaded && getVoucherCode() === code.toUpperCase();
}

/** Uses a discount code, or the number of a staff card. The totals follow with the next load of the cart. */
export const applyCode = (code: string) =>
  inOrder(code, async (session) => {
    const forGuest = (cartId: string) => APPLY_COUPON_GUEST(cartId, code);
    const options = { session, method: 'PUT', needsStatus200: true, ifUnanswered: 'sendAgain' } as const;
    await callCart(forGuest, () => APPLY_COUPON(code), acceptUnlessMessage, options);
  }).catch(async (failure) => {
    if (isCodeRefused(failure) || !(await isInUse(code))) throw failure;
  });

/** Takes the code in use out of the cart. */
export function removeCode() {
  const removal = inOrder('', (session) =>
    callCart(DELETE_COUPON_GUEST, DELETE_COUPON, acceptUnlessMessage, {
      session,
      method: 'DELETE',
      quiet: true,
    }),
  );
  const { last } = changes();
  return removal.catch(async (failure) => {
    // If another code was applied since, it has replaced this one, and the failure doesn't matter.
    if (!(await isInUse('')) && changes().last === last) throw failure;
  });
}
