import { ADD_TO_CART, ADD_TO_CART_GUEST } from '../../api/basket';
import { HttpFailure } from '../../api/http';
import { callCart } from '../../api/request';
import { needed, number, record, text, type Read } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import {
  lineQuantityChanged,
  addingEnded,
  addingStarted,
  fetchCartData,
  isBeingAdded,
  lineOf,
} from '../../state/basket/cart';
import { getChosenQuantities, getTakenOut } from '../../state/basket/page';
import { waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { store } from '../../state/store';
import { rememberAddition, findAddition, forgetAddition, fetchUnitsInCart } from './additions';
import {
  cartId,
  createCart,
  forgetExpiredCart,
  isCartExpired,
  isExpiredResponse,
  orderSearch,
} from './carts';
import { requestQuantity } from './quantity';
import { sayLimitReached, showChangeFailure } from './refusals';
import { sendPendingChanges } from './sync';

const refusal = record({ message: text });
const changedLine = record({ item_id: needed(number), qty: needed(number) });

interface Answer {
  isExpired: boolean;
  refusal?: string;
  line?: Read<typeof changedLine>;
}
/** The shop may refuse with the status of a success: then the response has a message. */
const answerOf = (body: unknown): Answer => ({
  isExpired: isExpiredResponse(body),
  refusal: refusal(body)?.message,
  line: changedLine(body),
});

async function post(sku: string, qty: number, session: Session): Promise<Answer> {
  const before = await fetchUnitsInCart(sku, session);
  const cart = cartId(session);
  if (!cart) return { isExpired: true }; // A load has found meanwhile that the cart has expired.
  const product_option = { extension_attributes: { configurable_item_options: [] } };
  const item = { sku, qty, product_type: 'simple', product_option, extension_attributes: [] };
  const body = { cart_item: { ...item, quote_id: cart } };
  async function ifUnanswered() {
    rememberAddition(sku, cart, { before, total: before + qty });
    return (await findAddition(sku, session))?.line;
  }
  try {
    const options = { session, method: 'POST', body, ifUnanswered } as const;
    return await callCart(ADD_TO_CART_GUEST, ADD_TO_CART, answerOf, options);
  } catch (failure) {
    if (isCartExpired(failure)) return { isExpired: true };
    throw failure;
  }
}

function isChanging(sku: string) {
  const { item_id = 0 } = lineOf(sku) ?? {};
  return getTakenOut().includes(item_id) || item_id in getChosenQuantities();
}

/** Posts to the shopper's cart, or to a new one if there is none or it has expired. */
async function postToCart(sku: string, qty: number, session: Session) {
  // Pending changes of this line go first: a removal would take the new units, too, and a new quantity would replace them.
  if (isChanging(sku)) await sendPendingChanges();
  const earlier = await findAddition(sku, session);
  if (earlier) {
    // The shopper was told that it had failed, and has chosen anew: only the units chosen now count.
    const { line, before } = earlier;
    const total = before + qty;
    if (total !== line.qty) await requestQuantity(line, total, session);
    return answerOf({ ...line, qty: total });
  }
  if (!cartId(session)) await createCart(session);
  const usedId = cartId(session);
  const answer = await post(sku, qty, session);
  if (!answer.isExpired) return answer;
  const isSameCart = cartId(session) === usedId; // Otherwise a load has removed it, or another addition has replaced it.
  const isOutcomeKnown = !isSameCart || (await forgetExpiredCart());
  if (isSameCart || !cartId(session)) await createCart(session);
  if (!isOutcomeKnown) showAlert(t('order_look_for_email')); // The new cart takes the place of one that may have been ordered.
  const second = await post(sku, qty, session);
  if (second.isExpired) throw new HttpFailure('The new cart has expired, too');
  return second;
}

async function add(sku: string, qty: number): Promise<'added' | 'limitReached' | 'failed'> {
  const session = currentSession();
  store.dispatch(addingStarted(sku));
  try {
    await waitForOrder();
    if (!(await orderSearch.waitForShop())) {
      showAlert(t('order_unknown'));
      return 'failed';
    }
    const { refusal, line } = await postToCart(sku, qty, session);
    if (session.signal.aborted) return 'failed';
    forgetAddition(sku, session);
    if (refusal) {
      sayLimitReached();
      return 'limitReached';
    }
    if (line) store.dispatch(lineQuantityChanged({ ...line, sku }));
    store.dispatch(fetchCartData());
    return 'added';
  } catch (failure) {
    if (session.signal.aborted) return 'failed';
    showChangeFailure(failure);
    return 'failed';
  } finally {
    store.dispatch(addingEnded(sku));
  }
}

/**
 * Puts units of a product into the bag. When the shop refuses, mostly because of its purchase limit, or the request fails, the
 * shopper is told why. Does nothing and returns undefined while the product is already being added: two quick presses count as
 * one.
 */
export const addToBag = (sku: string, qty = 1) => (isBeingAdded(sku)() ? undefined : add(sku, qty));
