import { statusOf } from '../../api/call';
import { keepIfEqual } from '../../domain/keepIfEqual';
import { numeric } from '../../domain/read';
import { events } from '../../events';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { withTimeOut } from '../../platform/timeOut';
import { loadOrRestart } from '../../services/newVersion';
import { isGuestCartOpen, requestCart, waitForCartUpdate, unlessGone } from '../../services/basket/atShop';
import {
  cartId,
  forgetExpiredCart,
  isCartExpired,
  loadGuestCartNumber,
  orderSearch,
} from '../../services/basket/carts';
import { isAnyUnfinished } from '../../services/payments/entries';
import {
  cartLoadEnded,
  CartReducer,
  clearCartData,
  fetchCartData,
  getCartItems,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  guestCartMergeFailed,
  hasUnloadedChanges,
  loadLoggedInCartId,
  setCartData,
} from '../../state/basket/cart';
import { waitForOrder } from '../../state/checkout';
import { watchLatest, type Task } from '../../state/engine';
import { currentSession, isGuestUser, type Session } from '../../state/login';
import { store } from '../../state/store';
import { loadDetails } from './details';
import { isGuestCartShown, mergeGuestCart } from './guestCart';

const lostOrder = () => loadOrRestart(() => import('../../services/checkout/lostOrder'));
Object.assign(orderSearch, {
  async hasBecomeOrder() {
    await waitForOrder();
    // The script isn't needed then, and after a new release the server may no longer have it.
    if (!(await isAnyUnfinished())) return !getCartItems().length;
    return (await lostOrder()).findLostOrder();
  },
  waitForShop: async () => !(await isAnyUnfinished()) || (await lostOrder()).waitForShop(),
} satisfies typeof orderSearch);

/**
 * Tells the customer that the guest's cart was not merged into theirs. Asks the shop first: a slow merge may have succeeded
 * in the meantime.
 */
async function sayNotMerged(guest: string, { signal }: Session) {
  if (!(await isGuestCartOpen(guest).catch(orElse(true))) || signal.aborted) return;
  store.dispatch(guestCartMergeFailed());
  showAlert(t('guest_bag_not_merged'));
}

/**
 * Only the first load after a sign-in waits for the merge of the guest's cart: until then the basket shows the guest's lines,
 * but they can't be changed. When the merge fails, each later load tries it again in the background, also after a restart of
 * the app.
 */
async function readCart(isForCheckout: boolean | undefined, { signal }: Task) {
  const session = currentSession();
  if (session.isGuest) {
    if (!getGuestUserCartIdToken()) await withTimeOut(loadGuestCartNumber());
    return requestCart(session, { signal });
  }
  const guest = getGuestUserCartId();
  const isAwaited = isGuestCartShown();
  const merged = guest ? await mergeGuestCart(isForCheckout, isAwaited) : undefined;
  // The merged cart may lack a product that was added in the meantime.
  if (merged?.cart && !hasUnloadedChanges()) return merged.cart;
  await waitForCartUpdate(session);
  const own = requestCart(session, { signal });
  if (!isAwaited || merged) return own;
  const cart = await unlessGone(own); // A new customer has none.
  void sayNotMerged(guest, session);
  return cart;
}

/**
 * Loads the cart into the store. Lines and totals that have not changed stay the same objects, so that they are not rendered
 * again.
 */
async function loadCart(isForCheckout: boolean | undefined, task: Task) {
  const { dispatch } = task;
  const hasNone = () => isGuestUser() && !getGuestUserCartId();
  const cart = hasNone() ? undefined : await readCart(isForCheckout, task);
  // Another tab may have ordered it meanwhile.
  if (!cart?.items.length || hasNone()) return void dispatch(clearCartData());

  const known = CartReducer();
  const lines = [...cart.items].reverse().map((line) => {
    const same = known.items.find(({ item_id }) => item_id === line.item_id);
    return same ? keepIfEqual(same, line) : line;
  });
  const items = keepIfEqual(known.items, lines);
  const cartTotal = keepIfEqual(known.cartTotal, cart.cartTotal);
  const id = items[0].quote_id;
  dispatch(setCartData({ cartId: id, items, cartTotal }));
  // The customer may have begun this cart on another device. The lines of a guest's cart that isn't merged yet have its masked id.
  if (!isGuestUser() && numeric(id) !== undefined) dispatch(loadLoggedInCartId({ data: id }));
  return { items, subtotal: cart.cartTotal?.subtotal_incl_tax };
}

export const basketWatchers = {
  fetchCartDataWatcher: watchLatest(fetchCartData, async ({ isForCheckout }, task) => {
    const idAtStart = cartId();
    try {
      const loaded = await loadCart(isForCheckout, task);
      task.dispatch(cartLoadEnded(true));
      if (loaded) await loadDetails(loaded.items, loaded.subtotal, task);
    } catch (failure) {
      if (task.signal.aborted) return;
      // A product may have been added meanwhile, and a new cart created for it. The new cart has to stay.
      const isExpired = isCartExpired(failure) && idAtStart === cartId();
      task.dispatch(cartLoadEnded(isExpired && (await forgetExpiredCart())));
      if (statusOf(failure) === 401) events.emit('unauthorized', {});
    }
  }),
};
