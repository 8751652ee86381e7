import { isFinalRefusal, statusOf } from '../../api/call';
import { pause } from '../../platform/pause';
import { getCheckout, whenCheckoutIdle } from '../../state/checkout';
import { perSession, sessionSignal } from '../../state/session';
import { cartKey } from '../basket/carts';
import { preparePointsRemoval } from './redemption';

// Points are given back when the shopper leaves a cart that holds them.

/** Milliseconds before a release is repeated for the first time. Each later pause is twice as long. */
const PAUSE = 15_000;

/** Repeats a release while the app runs, until it resolves with true or the service refuses it. */
async function repeat(release: () => Promise<boolean>) {
  for (let wait = PAUSE; ; wait *= 2) {
    const isEnded = await release().catch((failure) => isFinalRefusal(failure) || statusOf(failure) === 404);
    if (isEnded) return;
    await pause(wait);
  }
}

type IsPaidOrPending = (cart: string) => Promise<boolean>;

const releases = perSession((): { last: Promise<unknown> } => ({ last: Promise.resolve() }));
let newest = 0;

/** Resolves when no points are being taken off the present cart. */
export const whenPointsReleased = () => releases().last;

/** Gives the points back after the shopper has closed the checkout. Waits while the cart is paid or may still be ordered. */
export function releasePoints(isPaidOrPending: IsPaidOrPending, reloadTotals: () => Promise<void>) {
  const own = ++newest;
  const session = sessionSignal();
  const running = releases(session);
  async function release() {
    const removal = await whenCheckoutIdle(() => {
      const isLeft = own === newest && !session.aborted && !getCheckout().isOpen;
      return isLeft ? preparePointsRemoval() : undefined;
    });
    if (!removal) return true;
    if (await isPaidOrPending(removal.cart)) return false;
    try {
      await removal.remove();
    } finally {
      if (!session.aborted) await reloadTotals();
    }
    return true;
  }
  void repeat(() => {
    const ended = release();
    running.last = Promise.allSettled([ended]);
    return ended;
  });
}

/** Gives the points back when the app is about to forget the cart, because the session ends or the market changes. */
export function releasePointsAtSessionEnd(isPaidOrPending: IsPaidOrPending) {
  const removal = getCheckout().isOrdering ? undefined : preparePointsRemoval();
  if (!removal) return;
  const { cart, remove } = removal;
  void repeat(async () => {
    const isKept = await isPaidOrPending(cart);
    const isBack = cart === cartKey(); // Its owner has signed in again.
    if (!isKept && !isBack) await remove();
    return true;
  });
}
