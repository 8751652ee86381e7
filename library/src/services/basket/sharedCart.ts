import { CREATE_CARD_ID, GUEST_CART_MERGE, SmartAgentCartData } from '../../api/basket';
import { HttpFailure } from '../../api/http';
import { acceptUnlessMessage, request } from '../../api/request';
import { sharedCartOf } from '../../domain/links/outsideLinks';
import { flag, needed, number, record, text, type Read } from '../../domain/read';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import {
  clearCartData,
  fetchCartData,
  getCartCount,
  loadGuestCartId,
  updateCartId,
} from '../../state/basket/cart';
import { waitForOrder } from '../../state/checkout';
import { currentSession, getCustomerId, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';
import { isCartExpired } from './carts';
import { sendPendingChanges } from './sync';

/** A cart that a store's agent filled for a shopper. A link to one works once. */
const sharedCart = record({
  success: needed((input) => flag(input) || undefined),
  cart_id: needed(number),
  /** Without it a guest can't open the cart. */
  masked_quote_id: text,
});
type SharedCart = Read<typeof sharedCart>;

/** Shared carts that could not be merged, by link. The shop answers each link only once, but the shopper can open it again. */
const unmerged = perSession(() => new Map<string, SharedCart>());

async function fetchSharedCart(link: string, session: Session) {
  const known = unmerged(session.signal);
  const cart = known.get(link);
  known.delete(link); // If the link is opened twice at the same time, only one of them may merge the cart.
  if (cart) return cart;
  return request(SmartAgentCartData(), sharedCart, { method: 'POST', body: sharedCartOf(link), session });
}

/** The shared cart becomes the guest's own. */
function replaceGuestCart(cartId: number, maskedId?: string) {
  if (!maskedId) throw new HttpFailure('The shared cart has no masked id');
  store.dispatch(clearCartData()); // The lines in the store are those of the former cart.
  store.dispatch(updateCartId({ cartId }));
  store.dispatch(loadGuestCartId({ data: maskedId }));
}

/** The lines of the shared cart are added to the customer's. */
async function mergeIntoCustomerCart(cartId: number, session: Session) {
  const customerId = getCustomerId()!;
  // Creates the customer's cart, unless there is one.
  await request(CREATE_CARD_ID(session.token), acceptUnlessMessage, {
    session,
    method: 'POST',
    ifUnanswered: 'sendAgain',
  });
  await request(GUEST_CART_MERGE(customerId, cartId), acceptUnlessMessage, {
    session,
    method: 'PUT',
    body: {},
    ifUnanswered: 'sendAgainUnlessLate', // Two merges at the same time would add the lines twice.
  }).catch((failure) => {
    // If the shared cart is gone, an earlier attempt has merged it, and the response was lost.
    if (!isCartExpired(failure)) throw failure;
  });
}

/** Opens the basket with what a store's agent put together for the shopper, unless `mayBagGrow` resolves with false. */
export async function openSharedCart(link: string, mayBagGrow: () => Promise<boolean>) {
  const session = currentSession();
  const hadLines = getCartCount() > 0;
  await waitForOrder();
  if (!(await mayBagGrow())) return;
  let shared: SharedCart | undefined;
  try {
    shared = await fetchSharedCart(link, session);
    await sendPendingChanges(); // Otherwise a merge brings back lines that the customer has removed.
    await waitForOrder();
    if (session.signal.aborted) return; // The cart belongs to the former market, or to another shopper.
    const isOrdered = hadLines && !getCartCount();
    if (session.isGuest) replaceGuestCart(shared.cart_id, shared.masked_quote_id);
    else await mergeIntoCustomerCart(shared.cart_id, session);
    if (session.signal.aborted) return;
    store.dispatch(fetchCartData()); // The basket loads itself only when it comes to the front.
    if (!isOrdered) appNavigation.navigate('Basket'); // Otherwise the shopper is reading the confirmation.
  } catch {
    if (session.signal.aborted) return;
    if (shared) unmerged(session.signal).set(link, shared);
    const goHome = { text: t('ok'), onPress: () => appNavigation.navigate('Discover') };
    showAlert('', t('kvx_link_already_used'), [goHome]);
  }
}
