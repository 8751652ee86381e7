import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CarouselProduct } from '../../domain/content/blocks';
import { parseInput, type Amount } from '../../domain/money';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { fontResize, lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, ofHeight, ofLines, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_14, BodyText_16B } from '../../theme/text';
import { Picture } from '../Picture';

interface Props {
  product: CarouselProduct;
  onPress: (product: CarouselProduct) => void;
}

/** A price that fits into the badge: without the currency, and with two decimals in every market. */
const badgePrice = (amount: Amount = 0) => Math.abs(parseInput(amount)).toFixed(2);

function Roundel({ original_price, final_price }: CarouselProduct) {
  return (
    <View style={styles.roundel}>
      <BodyText_11 isFitted style={[styles.price, styles.former]}>
        {`${t('was_text')}\u00a0${badgePrice(original_price)}`}
      </BodyText_11>
      <BodyText_11 isFitted style={styles.price}>
        {`${t('now_text')}\u00a0${badgePrice(final_price)}`}
      </BodyText_11>
    </View>
  );
}

export const DealCard = memo(function DealCard({ product, onPress }: Props) {
  const open = () => onPress(product);
  return (
    <View style={styles.card}>
      <Pressable role="link" onPress={open} style={styles.product}>
        <Picture fit="standing" url={product.images[0]?.url} width={ofWidth(33)} height={ofHeight(25)} />
        <BodyText_16B numberOfLines={atMostLines(2)} style={styles.name}>
          {product.title}
        </BodyText_16B>
        {product.on_sale === 'true' && <Roundel {...product} />}
      </Pressable>
      <Pressable role="button" onPress={open} style={styles.button}>
        <BodyText_14 style={styles.buttonText}>{t('shop_now_KDL')}</BodyText_14>
      </Pressable>
    </View>
  );
});

const ROUNDEL = ofWidth(16);
const NAME_LINE = lineFor(16, fontResize(21));

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: theme.KDLborder,
    backgroundColor: theme.white,
  },
  product: { flexGrow: 1, alignItems: 'center', alignSelf: 'stretch' },
  name: {
    minHeight: ofLines(2, NAME_LINE),
    alignSelf: 'stretch',
    marginTop: 8,
    paddingHorizontal: 8,
    lineHeight: NAME_LINE,
    textAlign: 'center',
    color: theme.preamble,
  },
  roundel: {
    position: 'absolute',
    top: ofWidth(4),
    end: ofWidth(2),
    justifyContent: 'center',
    // Keeps the ends of the lines inside the circle.
    paddingHorizontal: ROUNDEL / 9,
    width: ROUNDEL,
    height: ROUNDEL,
    borderRadius: ROUNDEL / 2,
    backgroundColor: theme.deal_bg,
  },
  price: { textAlign: 'center', color: theme.white },
  former: { textDecorationLine: 'line-through' },
  button: {
    justifyContent: 'center',
    width: '80%',
    height: ofHeight(4.5),
    marginVertical: 16,
    borderRadius: 5,
    backgroundColor: theme.tertiary,
  },
  buttonText: { textAlign: 'center', color: theme.primary },
});
