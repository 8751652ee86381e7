import { GET_CART_TOTAL, GUEST_CART_TOTAL } from '../../api/basket';
import { callCart, unlessMessage } from '../../api/request';
import { cartTotals, type CartTotals } from '../../domain/basket/cart';
import { segmentOf } from '../../domain/basket/totals';
import type { Reader } from '../../domain/read';
import { setCartTotal } from '../../state/basket/cart';
import { store } from '../../state/store';

/** Totals without segments, or without the rest to pay after the points, count as a failure: nothing is ordered for them. */
const usable: Reader<CartTotals> = (body) => {
  const totals = cartTotals(body);
  if (!totals?.total_segments.length) return undefined;
  const isSplit = !segmentOf(totals, 'orvi_payment') || segmentOf(totals, 'balance_payable') !== undefined;
  return isSplit ? totals : undefined;
};

/** Shows the totals that the shop has now. */
export async function reloadTotals() {
  store.dispatch(setCartTotal(await callCart(GUEST_CART_TOTAL, GET_CART_TOTAL, unlessMessage(usable))));
}
