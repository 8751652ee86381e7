import { StyleSheet, View } from 'react-native';
import type { CarouselProduct, ProductCarousel } from '../../domain/content/blocks';
import { IS_PAD } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';
import { ProductRow } from './ProductRow';
import { ProductCard } from './ProductCard';

interface Props {
  data: ProductCarousel;
  onPress: (product: CarouselProduct) => void;
  /** Called with the link of a promotion. */
  onPressPromo: (deeplink: string) => void;
  onPressall?: () => void;
  isLinkShow?: boolean;
}

export function KorProductCarousel({ data, onPress, onPressPromo, ...row }: Props) {
  const promotionCount = Math.max(0, ...data.items.map(({ promotions }) => promotions.length));
  return (
    <View style={IS_PAD && styles.onTablet}>
      <ProductRow
        {...row}
        data={data}
        renderCard={(product) => (
          <ProductCard
            product={product}
            promotionCount={promotionCount}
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
