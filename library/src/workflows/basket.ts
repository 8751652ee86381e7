import { CREATE_CARD_ID, GUEST_CART_MERGE } from '../api/basket';
import { request } from '../api/request';
import { cartMerge } from '../state/basket';
import { latest } from '../state/engine';

export const basketWatchers = {
  cartMergeWatcher: latest(
    cartMerge,
    async ({ customerId, guestCartId, token, onSuccess, onError }, { wait }) => {
      try {
        await wait(request(CREATE_CARD_ID(token), 'POST')); // Answers the shopper's cart, too, if there is one.
        await wait(request(GUEST_CART_MERGE(customerId, guestCartId), 'PUT', {}, {}, true, token));
        onSuccess?.();
      } catch {
        onError?.();
      }
    },
  ),
};
