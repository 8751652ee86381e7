import { statusOf } from '../../api/call';
import { unchanged } from '../../domain/unchanged';
import { events } from '../../events';
import { orElse } from '../../platform/failures';
import { requestCart, shopCatchesUp } from '../../services/basket/atShop';
import {
  forgetExpiredCart,
  isCartExpired,
  loadGuestCartNumber,
  searchOrderWith,
} from '../../services/basket/carts';
import {
  cartLoadEnded,
  CartReducer,
  clearCartData,
  fetchCartData,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  setCartData,
} from '../../state/basket/cart';
import { latest, type Task } from '../../state/engine';
import { currentSession, isGuestUser } from '../../state/login';
import { loadDetails } from './details';
import { mergeGuestCart } from './guestCart';

searchOrderWith(async () => (await import('../../services/checkout/lostOrder')).findLostOrder());

async function readCart(isForCheckout: boolean | undefined, task: Task) {
  if (!isGuestUser()) {
    const merged = getGuestUserCartId() && (await mergeGuestCart(isForCheckout, task));
    if (merged) return merged;
  } else if (!getGuestUserCartIdToken()) await loadGuestCartNumber().catch(orElse(undefined));
  const session = currentSession();
  await shopCatchesUp(session);
  return requestCart(session, { signal: task.signal });
}

/** Lines and totals that have not changed keep their identity, so that they are not drawn again. */
async function loadCart(isForCheckout: boolean | undefined, task: Task) {
  const { dispatch } = task;
  if (isGuestUser() && !getGuestUserCartId()) return void dispatch(clearCartData());
  const cart = await readCart(isForCheckout, task);
  if (!cart.items.length) return void dispatch(clearCartData());

  const known = CartReducer();
  const lines = cart.items.toReversed().map((line) => {
    const same = known.items.find(({ item_id }) => item_id === line.item_id);
    return same ? unchanged(same, line) : line;
  });
  const items = unchanged(known.items, lines);
  const cartTotal = unchanged(known.cartTotal, cart.cartTotal);
  dispatch(setCartData({ cartId: items[0].quote_id, items, cartTotal }));
  return { items, subtotal: cart.cartTotal?.subtotal_incl_tax };
}

export const basketWatchers = {
  fetchCartDataWatcher: latest(fetchCartData, async ({ isForCheckout }, task) => {
    try {
      const loaded = await loadCart(isForCheckout, task);
      task.dispatch(cartLoadEnded(true));
      if (loaded) await loadDetails(loaded.items, loaded.subtotal, task);
    } catch (failure) {
      if (task.signal.aborted) return;
      task.dispatch(cartLoadEnded(isCartExpired(failure) && (await forgetExpiredCart())));
      if (statusOf(failure) === 401) events.emit('unauthorized', {});
    }
  }),
};
