import { APPLY_COUPON, APPLY_COUPON_GUEST, DELETE_COUPON, DELETE_COUPON_GUEST } from '../../api/basket';
import { callCart, done } from '../../api/request';
import { setVoucherCode } from '../../state/basket/cart';
import { store } from '../../state/store';

/** Uses a discount code, or the number of a staff card. The totals follow with the next load of the cart. */
export async function applyCode(code: string) {
  const forGuest = (cartId: string) => APPLY_COUPON_GUEST(cartId, code);
  await callCart(forGuest, () => APPLY_COUPON(code), done, { method: 'PUT', isDone: true });
  store.dispatch(setVoucherCode(code));
}

/** Takes the code in use out of the cart. */
export async function removeCode() {
  await callCart(DELETE_COUPON_GUEST, DELETE_COUPON, done, { method: 'DELETE' });
  store.dispatch(setVoucherCode(''));
}
