import { call } from '../api/call';
import { CREATE_CARD_ID, GUEST_CART_MERGE } from '../api/basket';
import { cartMerge } from '../state/basket';
import { latest } from '../state/engine';

export const basketWatchers = {
  cartMergeWatcher: latest(
    cartMerge,
    async ({ customerId, guestCartId, token, onSuccess, onError }, { signal }) => {
      try {
        await call(CREATE_CARD_ID(token), { method: 'POST', signal }); // Answers the shopper's cart, too, if there is one.
        await call(GUEST_CART_MERGE(customerId, guestCartId), { method: 'PUT', body: {}, token, signal });
        onSuccess?.();
      } catch {
        onError?.();
      }
    },
  ),
};
