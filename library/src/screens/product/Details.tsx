import { KorProductDescription } from './KorProductDescription';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { i18n } from '../../i18n';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { BodyText_11 } from '../../theme/text';
import { DeliveryOptions } from './DeliveryOptions';
import { FreeGift } from './FreeGift';
import { KorBvNoReviewPDPComponent } from './KorBvNoReviewPDPComponent';
import { OtherProducts } from './OtherProducts';
import type { ProductReviews } from './reviews/useProductReviews';
import { styles } from './styles';
import type { useProductNavigation } from './useProductNavigation';

/** The note on included taxes. Kuwait has none. */
function TaxNote() {
  const market = useAppSelector(getMarketConfig);
  const note = market?.code.alpha2 !== 'KW' && market?.vatInfo?.[i18n.locale]?.trim();
  return note && <BodyText_11 style={styles.taxNote}>{note}</BodyText_11>;
}

interface Props {
  product: ProductDetail;
  /** The chosen shade, or the product itself. */
  variant: ProductVariant;
  moves: ReturnType<typeof useProductNavigation>;
  /** Undefined in a market without reviews. */
  reviews?: ProductReviews;
}

/** The sections below the price. */
export function Details({ product, variant, moves, reviews }: Props) {
  const { sku, free_gift_promotion: gift, attributes } = product;
  return (
    <>
      {gift && <FreeGift gift={gift} />}
      {attributes.length > 0 && <KorProductDescription product={product} />}
      <DeliveryOptions
        product={product}
        variant={variant}
        openHomeDelivery={() => moves.openHomeDelivery(sku)}
        openStores={() => moves.openStores(variant)}
      />
      {reviews && <KorBvNoReviewPDPComponent sku={sku} reviews={reviews} />}
      <OtherProducts sku={sku} openOther={moves.openOther} openOffer={moves.openOffer} />
      <TaxNote />
    </>
  );
}
