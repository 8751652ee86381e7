import { BagProductCarousel } from '../../api/basket';
import { GET_APPLICABLE_SHIPPING_METHODS } from '../../api/product';
import { request } from '../../api/request';
import { bagCarousel } from '../../domain/basket/offers';
import { cartDelivery, deliveryMethodsBody } from '../../domain/product/delivery';
import { keepIfEqual } from '../../domain/keepIfEqual';
import { orElse } from '../../platform/failures';
import { requestRecommendations } from '../../services/analytics/personalisation';
import { cartNumber } from '../../services/basket/carts';
import { getCartId, getCartItems, getDeliveryArea } from '../../state/basket/cart';
import {
  BagProductCarouselSuccess,
  basketDeliveryLoaded,
  GetBagProductCarouselData,
  fetchBasketDelivery,
  getDelivery,
} from '../../state/basket/page';
import { watchLatest, type Task } from '../../state/engine';
import { getMarketConfig } from '../../state/market';
import { getCrosssellTitle } from '../../state/staticTexts';
import { load } from '../load';

/** The services for recommendations and delivery need the number of a guest's cart, not its masked id. */
const numericCartId = () => cartNumber() ?? getCartId();

/** Recommendations of the personalisation service, otherwise those that the shop links with the cart. */
async function loadRecommendations({ signal }: Task) {
  const title = getCrosssellTitle();
  const ofShop = async () =>
    getCartItems().length
      ? request(BagProductCarousel(numericCartId()), (body) => bagCarousel(title, body), {
          signal,
          quiet: true,
        })
      : undefined;
  const [personal, linked] = await Promise.all([
    requestRecommendations('BAG_RECOMMENDATIONS', title, 'OTHER').catch(orElse(undefined)),
    ofShop().catch(orElse(undefined)),
  ]);
  const carousel = personal ?? linked;
  return carousel && { carousel, isPersonal: !!personal };
}

export const basketPageWatchers = {
  BagDataWatcher: watchLatest(GetBagProductCarouselData, async (_, task) => {
    const found = await loadRecommendations(task);
    if (found) task.dispatch(BagProductCarouselSuccess(found));
  }),

  getBasketDeliveryWatcher: watchLatest(
    fetchBasketDelivery,
    load({
      endpoint: GET_APPLICABLE_SHIPPING_METHODS,
      options: () => ({
        question: deliveryMethodsBody(
          { cartId: numericCartId() },
          getDeliveryArea(),
          getMarketConfig()?.code.alpha2,
        ),
        quiet: true,
      }),
      read: cartDelivery,
      success: (methods) => basketDeliveryLoaded(keepIfEqual(getDelivery() ?? [], methods)),
    }),
  ),
};
