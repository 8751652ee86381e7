import { StyleSheet, View } from 'react-native';
import type { CarouselProduct, ProductCarousel } from '../../domain/content/blocks';
import { IS_PAD } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';
import { ProductRow } from './ProductRow';
import { ProductCard } from './ProductCard';

interface Props {
  data: ProductCarousel;
  onPress: (product: CarouselProduct) => void;
  /** Told the link of a promotion. */
  onPressPromo: (deeplink: string) => void;
  onPressall?: () => void;
  isLinkShow?: boolean;
  /** "PDP" for products as the product page knows them. */
  page?: string;
}

export function KorProductCarousel({ data, onPress, onPressPromo, page, ...row }: Props) {
  const isOfProductPage = page === 'PDP';
  const promotionsOf = (product: CarouselProduct) =>
    isOfProductPage ? (product.promo ?? []) : product.promotions;
  const promotionRoom = Math.max(0, ...data.items.map((item) => promotionsOf(item).length));
  return (
    <View style={IS_PAD && styles.onTablet}>
      <ProductRow
        {...row}
        data={data}
        renderCard={(product) => (
          <ProductCard
            product={product}
            images={isOfProductPage ? product.medias?.images : product.images}
            promotions={promotionsOf(product)}
            promotionRoom={promotionRoom}
            onPress={onPress}
            onPressPromo={onPressPromo}
          />
        )}
        headerStyle={styles.header}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  onTablet: { marginTop: ofHeight(10) },
  header: { marginTop: ofHeight(3), marginBottom: ofHeight(1.5) },
});
