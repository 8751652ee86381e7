import { RETRIVE_FAV, RETRIVE_FAV_GUEST } from '../../api/favourites';
import { request } from '../../api/request';
import { productsBySku, favouriteProducts } from '../../domain/favourites/products';
import { i18n } from '../../i18n';
import { currentSession, getSignInUserEmail, isGuestUser } from '../../state/login';

/** Requests the products of these favourites. */
export async function fetchFavouriteProducts(skus: string[]) {
  const body = { language: i18n.locale, products: skus.map((sku) => ({ sku })) };
  const products = isGuestUser()
    ? await request(RETRIVE_FAV_GUEST(), favouriteProducts, { question: body })
    : await request(RETRIVE_FAV(), favouriteProducts, {
        session: currentSession(),
        question: { userId: getSignInUserEmail(), ...body },
      });
  return productsBySku(skus, products);
}
