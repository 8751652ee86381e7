import { KorProductCarousel } from '../../components/products/KorProductCarousel';
import { personalisation } from '../../platform/sdk/personalisation';
import { getCartItems } from '../../state/basket/cart';
import { getRecommendations } from '../../state/basket/page';
import { useAppSelector } from '../../state/hooks';
import { useBasketNavigation } from './useBasketNavigation';

/** Recommended products. */
export function Recommendations() {
  const recommendations = useAppSelector(getRecommendations);
  const { openOther, openOffer } = useBasketNavigation();
  const isEmpty = useAppSelector(getCartItems).length === 0;
  if (!recommendations) return null;
  const { carousel, isPersonal } = recommendations;
  if (isEmpty && !isPersonal) return null; // The shop links these with products that are no longer in the basket.
  return (
    <KorProductCarousel
      data={carousel}
      onPress={(product) => {
        openOther(product);
        if (isPersonal)
          personalisation.trackEvent('Product Recommendations Click Event', { productId: product.sku });
      }}
      onPressPromo={openOffer}
    />
  );
}
