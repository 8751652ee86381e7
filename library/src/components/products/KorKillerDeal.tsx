import { StyleSheet, View } from 'react-native';
import type { CarouselProduct, ProductCarousel } from '../../domain/content/blocks';
import { IS_PAD } from '../../platform/device';
import { ofHeight } from '../../theme/sizes';
import { ProductRow } from './ProductRow';
import { DealCard } from './DealCard';

interface Props {
  data: ProductCarousel;
  onPress: (product: CarouselProduct) => void;
  onPressall: () => void;
  isLinkShow?: boolean;
}

/** A carousel of products with limited-time prices. */
export function KorKillerDeal({ onPress, ...row }: Props) {
  return (
    <View style={styles.block}>
      <ProductRow
        {...row}
        renderCard={(product) => <DealCard product={product} onPress={onPress} />}
        headerStyle={styles.header}
        id="brsd_korkillerdeal"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: ofHeight(IS_PAD ? 10 : 1), marginBottom: 10 },
  header: { marginVertical: ofHeight(2.3) },
});
