import { UPDATE_ITEM_QTY } from '../../api/basket';
import { statusOf } from '../../api/call';
import { acceptUnlessMessage, request } from '../../api/request';
import type { CartLineItem } from '../../domain/basket/cart';
import { lineQuantityChanged, isInGuestCart } from '../../state/basket/cart';
import { getChosenQuantities, quantityChangeEnded, quantityChosen } from '../../state/basket/page';
import { waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { store } from '../../state/store';
import { forgetAddition } from './additions';
import { addPendingLineChange } from './changes';
import { showChangeFailure } from './refusals';
import { reportQuantity } from './reports';

export const requestQuantity = (line: CartLineItem, qty: number, session: Session) => {
  const { quote_id, item_id } = line;
  const body = { cart_item: { quote_id, item_id, qty } };
  return request(UPDATE_ITEM_QTY(quote_id, isInGuestCart(line)), acceptUnlessMessage, {
    method: 'POST',
    body,
    session,
    outlivesSession: true,
    ifUnanswered: 'sendAgain',
  });
};

/** Sends one quantity after the other until the shop has the last one chosen. */
async function sendQuantity(line: CartLineItem) {
  const session = currentSession();
  const { item_id, sku } = line;
  // After this, the number of units no longer shows whether an earlier addition was made.
  forgetAddition(sku, session);
  const wanted = () => getChosenQuantities()[item_id];
  let held = line.qty;
  let failure: unknown;
  for (let qty = wanted(), sent; qty !== undefined && qty !== sent; qty = wanted()) {
    sent = qty;
    failure = undefined;
    try {
      await waitForOrder();
      await requestQuantity(line, qty, session);
      held = qty;
    } catch (refusal) {
      failure = refusal;
    }
  }
  if (wanted() === undefined) return false; // The session has ended.
  if (held !== line.qty) {
    store.dispatch(lineQuantityChanged({ item_id, qty: held }));
    reportQuantity(line, held - line.qty);
  }
  store.dispatch(quantityChangeEnded(item_id));
  // A 404 means that the line or the whole cart is gone, which the next load shows.
  if (failure && statusOf(failure) !== 404) showChangeFailure(failure);
  return !failure;
}

export function changeQuantity(line: CartLineItem, qty: number) {
  const isPending = getChosenQuantities()[line.item_id] !== undefined;
  if (!isPending && qty === line.qty) return;
  store.dispatch(quantityChosen({ item_id: line.item_id, qty }));
  if (!isPending) addPendingLineChange(line, sendQuantity(line));
}
