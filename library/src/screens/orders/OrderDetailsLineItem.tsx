import { View } from 'react-native';
import { KorLineItem } from '../../components/products/KorLineItem';
import type { OrderLine } from '../../domain/orders/order';
import type { ProductDetail } from '../../domain/product/detail';
import { t } from '../../i18n';
import { priceText } from '../../services/money';
import { BodyText_12 } from '../../theme/text';
import { OrderedReview } from './OrderedReview';
import { detailStyles as styles } from './styles';
import type { OwnReviews } from './useOrderDetails';

interface Props {
  line: OrderLine;
  /** The catalogue's record with the picture; undefined until it has loaded, and if the product is no longer sold. */
  product?: ProductDetail;
  /** The shopper's own reviews; undefined while they are loading, and where orders don't show reviews. */
  reviews?: OwnReviews;
  /** Shows only the cancelled units. */
  isCancelled?: boolean;
  onPressProduct: (product: ProductDetail) => void;
  onPressPromo: (deeplink: string) => void;
}

/** A product of an order, with the price at which it was ordered. */
export function OrderDetailsLineItem({
  line,
  product,
  reviews,
  isCancelled,
  onPressProduct,
  onPressPromo,
}: Props) {
  const { sku, name, price_incl_tax, original_price, qty_ordered, qty_refunded } = line;
  const quantity = isCancelled ? qty_refunded : qty_ordered;
  const size = product?.attributes.find(({ key }) => key === 'size')?.value;
  return (
    <View role="listitem" style={styles.line}>
      <KorLineItem
        lineData={{
          title: product?.title || name,
          images: product?.teaserImages,
          final_price: price_incl_tax,
          original_price,
          promotions: product?.promotions,
          attributes: product?.attributes,
          configurable_values: product?.configurable_values,
        }}
        itemCodeValue={sku}
        isCancelled={isCancelled}
        onPressProduct={product?.final_price ? () => onPressProduct(product) : undefined}
        onPressPromo={onPressPromo}
      />
      {reviews && (product || reviews[sku]) && (
        <OrderedReview product={{ title: name, teaserImages: [], ...product, sku }} approved={reviews[sku]} />
      )}
      <View style={styles.counts}>
        {!!size && size !== '0' && <BodyText_12 style={styles.count}>{`${t('size')}: ${size}`}</BodyText_12>}
        <BodyText_12 style={styles.count}>{`${t('qty')}: ${quantity}`}</BodyText_12>
        <BodyText_12 isBold style={[styles.sum, isCancelled && styles.struck]}>
          {`${t('total')}: ${priceText(price_incl_tax * quantity)}`}
        </BodyText_12>
      </View>
    </View>
  );
}
