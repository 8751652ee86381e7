import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarouselProduct } from '../../domain/content/blocks';
import { sortPromotions } from '../../domain/product/products';
import { Pressable } from '../../platform/Pressable';
import { fontResize, lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofHeight, ofLines, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { OptionalPressable } from '../OptionalPressable';
import { Picture } from '../Picture';
import { Price } from './Price';
import { ProductLabels } from './ProductLabels';

interface Props {
  product: CarouselProduct;
  /** The number of promotions to leave space for, the same for all cards of a row. */
  promotionCount: number;
  onPress: (product: CarouselProduct) => void;
  onPressPromo: (deeplink: string) => void;
}

export const ProductCard = memo(function ProductCard({
  product,
  promotionCount,
  onPress,
  onPressPromo,
}: Props) {
  const labels = product.labels
    .slice(0, 2)
    .filter(({ image }) => image?.title)
    .map(({ text }) => ({ text }));
  return (
    <View style={styles.card}>
      <Pressable role="link" onPress={() => onPress(product)} style={styles.product}>
        <View style={styles.picture}>
          <Picture fit="contain" url={product.images[0]?.url} width={ofWidth(34)} height={ofHeight(19)} />
          <ProductLabels labels={labels} />
        </View>
        <BodyText_13 numberOfLines={atMostLines(3)} style={styles.name}>
          {product.title}
        </BodyText_13>
      </Pressable>
      <Price amount={product.final_price} former={product.original_price} size={11} style={styles.price} />
      <View style={{ minHeight: promotionCount * PROMOTION }}>
        {sortPromotions(product.promotions).map(({ text, deeplink }, index) => (
          <OptionalPressable
            key={index}
            role={deeplink ? 'link' : undefined}
            onPress={deeplink ? () => onPressPromo(deeplink) : undefined}
            style={styles.promotion}
          >
            <BodyText_11 numberOfLines={atMostLines(2)} style={styles.promotionText}>
              {text}
            </BodyText_11>
          </OptionalPressable>
        ))}
      </View>
    </View>
  );
});

const NAME_LINE = lineFor(13, fontResize(19));
const PROMOTION_LINE = lineFor(11, fontResize(16));
/** Two lines and the gap above them. */
const PROMOTION = ofLines(2, PROMOTION_LINE) + 4;

const styles = StyleSheet.create({
  card: { flexGrow: 1, paddingBottom: 16, backgroundColor: theme.carousel_bg },
  product: { flexGrow: 1 },
  picture: { alignItems: 'center' },
  name: {
    minHeight: ofLines(2, NAME_LINE),
    marginVertical: 8,
    paddingHorizontal: 8,
    lineHeight: NAME_LINE,
    textAlign: 'center',
    color: theme.black,
  },
  price: { paddingHorizontal: 4, textAlign: 'center' },
  promotion: { minHeight: PROMOTION, paddingTop: 4 },
  promotionText: {
    paddingHorizontal: 6,
    lineHeight: PROMOTION_LINE,
    textAlign: 'center',
    color: theme.priceValue,
  },
});
