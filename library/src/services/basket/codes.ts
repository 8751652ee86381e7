import { APPLY_COUPON, APPLY_COUPON_GUEST, DELETE_COUPON, DELETE_COUPON_GUEST } from '../../api/basket';
import { callCart, noMessage } from '../../api/request';
import { setVoucherCode } from '../../state/basket/cart';
import { orderEnded } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';

const changes = perSession((): { last: Promise<unknown> } => ({ last: Promise.resolve() }));

/** Resolves when the shop has answered the last change of the code. */
export const codeAnswered = () => changes().last;

/** Sends changes of the code one after the other: the shop keeps what arrives last. After this one `code` is in use. */
function inOrder(code: string, change: (session: Session) => Promise<unknown>) {
  const session = currentSession();
  const before = changes(session.signal);
  const own = before.last
    .then(orderEnded)
    .then(() => change(session))
    .then(() => {
      if (!session.signal.aborted) store.dispatch(setVoucherCode(code));
    });
  before.last = Promise.allSettled([own]);
  return own;
}

/** Uses a discount code, or the number of a staff card. The totals follow with the next load of the cart. */
export const applyCode = (code: string) =>
  inOrder(code, async (session) => {
    const forGuest = (cartId: string) => APPLY_COUPON_GUEST(cartId, code);
    const options = { session, method: 'PUT', isDone: true, ifUnanswered: 'sendAgain' } as const;
    await callCart(forGuest, () => APPLY_COUPON(code), noMessage, options);
  });

/** Takes the code in use out of the cart. */
export const removeCode = () =>
  inOrder('', (session) =>
    callCart(DELETE_COUPON_GUEST, DELETE_COUPON, noMessage, { session, method: 'DELETE' }),
  );
