import { CREATE_CARD_ID, GUEST_CART_MERGE } from '../services/endpoints/commerce';
import { request } from '../services/request';
import { cartMerge } from '../state/basket';
import { latest } from './engine';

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
