import { StyleSheet, View } from 'react-native';
import type { CarouselProduct, ProductCarousel } from '../../domain/blocks';
import { IS_PAD } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';
import { ProductRow } from '../ProductRow/ProductRow';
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

export function KorProductCarousel({ onPress, onPressPromo, page, ...row }: Props) {
  return (
    <View style={IS_PAD && styles.onTablet}>
      <ProductRow
        {...row}
        renderCard={(product) => (
          <ProductCard
            product={product}
            isOfProductPage={page === 'PDP'}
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
