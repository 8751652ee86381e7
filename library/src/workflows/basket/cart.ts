import { statusOf } from '../../api/call';
import { unchanged } from '../../domain/unchanged';
import { events } from '../../events';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { requestCart, shopCatchesUp, unlessGone } from '../../services/basket/atShop';
import {
  cartId,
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
import { isGuestCartShown, mergeGuestCart, PATIENCE } from './guestCart';

searchOrderWith(async () => (await import('../../services/checkout/lostOrder')).findLostOrder());

/**
 * Only the first load after a sign-in waits for the merge of the guest's cart: until then the guest's bag is shown. When it
 * fails, each later load tries it again in the background, also after a restart.
 */
async function readCart(isForCheckout: boolean | undefined, { signal, dispatch }: Task) {
  const session = currentSession();
  if (session.isGuest) {
    if (!getGuestUserCartIdToken()) await loadGuestCartNumber().catch(orElse(undefined));
    return requestCart(session, { signal });
  }
  const isAwaited = isGuestCartShown();
  const merge = getGuestUserCartId() ? mergeGuestCart(isForCheckout) : undefined;
  const merged = isAwaited ? await Promise.race([merge, pause(PATIENCE)]) : undefined;
  if (merged?.cart) return merged.cart;
  if (!merged) void merge?.then((late) => late && dispatch(fetchCartData()));
  await shopCatchesUp(session);
  const own = requestCart(session, { signal });
  if (!isAwaited || merged) return own;
  const cart = await unlessGone(own); // A new customer has none.
  showAlert(t('guest_bag_not_merged'));
  return cart;
}

/** Lines and totals that have not changed keep their identity, so that they are not drawn again. */
async function loadCart(isForCheckout: boolean | undefined, task: Task) {
  const { dispatch } = task;
  if (isGuestUser() && !getGuestUserCartId()) return void dispatch(clearCartData());
  const cart = await readCart(isForCheckout, task);
  if (!cart?.items.length) return void dispatch(clearCartData());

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
    const asked = cartId();
    try {
      const loaded = await loadCart(isForCheckout, task);
      task.dispatch(cartLoadEnded(true));
      if (loaded) await loadDetails(loaded.items, loaded.subtotal, task);
    } catch (failure) {
      if (task.signal.aborted) return;
      // An addition may have found that out, too, and have created another cart.
      const isExpired = isCartExpired(failure) && asked === cartId();
      task.dispatch(cartLoadEnded(isExpired && (await forgetExpiredCart())));
      if (statusOf(failure) === 401) events.emit('unauthorized', {});
    }
  }),
};
