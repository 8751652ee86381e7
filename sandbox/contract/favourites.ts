import { byCustomer, type Requests } from './requests';
import { recordWith, number, text } from './shapes';

export const favourites: Requests = {
  'POST mirel/{store}/rest/v3/wishlist/me/create': byCustomer({ name: 'MyFavorites', visibility: true }),
  'POST mirel/{store}/rest/v3/wishlist/me/item/add': byCustomer({ items: [{ sku: text }] }),
  'DELETE mirel/{store}/rest/v3/wishlist/me/item/{number}/delete': byCustomer(),
  // The older service for favourites
  'POST DeleteFavorite': byCustomer({
    userId: text,
    products: [{ sku: text, date: number, size: recordWith({}) }],
  }),
};
