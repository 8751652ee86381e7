import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { CarouselProduct } from '../../domain/blocks';
import { priceText } from '../../services/money';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13 } from '../../theme/text';
import { Picture } from '../Picture/Picture';

interface Props {
  product: CarouselProduct;
  isOfProductPage: boolean;
  onPress: (product: CarouselProduct) => void;
  onPressPromo: (deeplink: string) => void;
}

function Prices({ final_price = 0, original_price }: CarouselProduct) {
  const price = priceText(final_price);
  const former = priceText(original_price || final_price);
  if (former === price) return <BodyText_11 style={styles.price}>{price}</BodyText_11>;
  return (
    <BodyText_11 style={[styles.price, styles.reduced]}>
      {price} <BodyText_11 style={styles.former}>{former}</BodyText_11>
    </BodyText_11>
  );
}

export const ProductCard = memo(function ProductCard({
  product,
  isOfProductPage,
  onPress,
  onPressPromo,
}: Props) {
  const images = isOfProductPage ? product.medias?.images : product.images;
  const promotions = (isOfProductPage ? product.promo : product.promotions) ?? [];
  const flags = (product.labels ?? []).slice(0, 2).filter(({ text, image }) => text && image?.title);
  return (
    <View style={styles.card}>
      <Pressable role="link" onPress={() => onPress(product)}>
        <View style={styles.picture}>
          <Picture fit="contain" url={images?.[0]?.url} width={ofWidth(34)} height={ofHeight(19)} />
          <View style={styles.flags}>
            {flags.map(({ text }, index) => (
              <View key={index} style={[styles.flag, index > 0 && styles.secondFlag]}>
                <BodyText_13 numberOfLines={1} style={styles.flagText}>
                  {text}
                </BodyText_13>
              </View>
            ))}
          </View>
        </View>
        <BodyText_13 numberOfLines={2} style={styles.name}>
          {product.title}
        </BodyText_13>
      </Pressable>
      <Prices {...product} />
      {promotions
        .filter(({ deeplink }) => !deeplink)
        .map(({ text }, index) => (
          <BodyText_11 key={index} style={styles.promotion}>
            {text}
          </BodyText_11>
        ))}
      {promotions.map(
        ({ text, deeplink }, index) =>
          deeplink && (
            <Pressable key={index} role="link" hitSlop={8} onPress={() => onPressPromo(deeplink)}>
              <BodyText_11 style={styles.promotion}>{text}</BodyText_11>
            </Pressable>
          ),
      )}
    </View>
  );
});

const NAME_LINE = fontResize(19);

const styles = StyleSheet.create({
  card: { flexGrow: 1, paddingBottom: 16, backgroundColor: theme.carousel_bg },
  picture: { alignItems: 'center' },
  flags: { position: 'absolute', bottom: 0, start: 0, alignItems: 'flex-start' },
  flag: {
    justifyContent: 'center',
    minWidth: ofWidth(22),
    height: ofHeight(4),
    paddingHorizontal: 6,
    backgroundColor: theme.alert,
  },
  secondFlag: { backgroundColor: theme.offer_two },
  flagText: { textAlign: 'center', color: theme.done_text },
  name: {
    height: 2 * NAME_LINE,
    marginBottom: 8,
    paddingHorizontal: 8,
    lineHeight: NAME_LINE,
    textAlign: 'center',
    color: theme.black,
  },
  price: { textAlign: 'center', color: theme.black },
  reduced: { color: theme.priceValue },
  former: { textDecorationLine: 'line-through', color: theme.black },
  promotion: { marginTop: 4, textAlign: 'center', color: theme.priceValue },
});
