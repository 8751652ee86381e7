import { RETRIVE_FAV, RETRIVE_FAV_GUEST } from '../../api/favourites';
import { request } from '../../api/request';
import { bySku, favouriteProducts } from '../../domain/favourites/products';
import { i18n } from '../../i18n';
import { getSignInUserEmail, getUserToken, isGuestUser } from '../../state/login';

/** Requests the products of these favourites. */
export async function fetchFavouriteProducts(skus: string[]) {
  const body = { language: i18n.locale, products: skus.map((sku) => ({ sku })) };
  const products = isGuestUser()
    ? await request(RETRIVE_FAV_GUEST(), favouriteProducts, { method: 'POST', body })
    : await request(RETRIVE_FAV(), favouriteProducts, {
        method: 'POST',
        token: getUserToken(),
        body: { userId: getSignInUserEmail(), ...body },
      });
  return bySku(skus, products);
}
