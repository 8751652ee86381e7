import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import infoIcon from '../../../assets/images/info-large/Info-large.png';
import { parseInput, type Amount } from '../../domain/money';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { Pressable } from '../../platform/Pressable';
import { mathAbsolute, priceText } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { variants } from '../../variants';
import { Icon } from '../Icon';
import { Tooltip } from '../Tooltip';

interface Props {
  SubTotalLbl?: string;
  subTotalPrice: Amount;
  DiscountLbl?: string;
  discountPrice?: Amount;
  /** The explanation of the discount. */
  discountText?: string;
  deliveryFree?: boolean;
  /** All rows have the colour of the brand. */
  fromOrder?: boolean;
  /** The icon beside the discount. */
  infoSource?: number;
  /** The code of an order's currency. Without it, the amounts have the currency of the shopper's market. */
  currency?: string;
}

/** The name of the discount, which opens its explanation. */
function Explained({ text, children }: { text: string; children: ReactNode }) {
  const control = { 'aria-label': t('Discount_Information'), style: styles.discount };
  if (!variants.hasDiscountDialog) {
    return (
      <Tooltip {...control} text={text}>
        {children}
      </Tooltip>
    );
  }
  return (
    <Pressable
      {...control}
      role="button"
      hitSlop={10}
      onPress={() => showAlert(t('Discount_Information'), text)}
    >
      {children}
    </Pressable>
  );
}

/** The subtotal and the discount, in the basket, in checkout and in orders. */
export function KorDiscountRowV2({
  SubTotalLbl = t('sub_total'),
  subTotalPrice,
  DiscountLbl = t('discount'),
  discountPrice = 0,
  discountText,
  deliveryFree,
  fromOrder,
  infoSource = infoIcon,
  currency,
}: Props) {
  const text = fromOrder ? styles.brand : styles.text;
  const reduction = fromOrder ? styles.brand : styles.reduction;
  const isReduced = parseInput(mathAbsolute(discountPrice)) > 0;
  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <BodyText_14 style={text}>{SubTotalLbl}</BodyText_14>
        <BodyText_14 style={text}>{priceText(subTotalPrice, currency)}</BodyText_14>
      </View>
      {isReduced && (
        <View style={styles.row}>
          <Explained text={discountText?.trim() || t('discount_applied')}>
            <BodyText_14 style={reduction}>{DiscountLbl}</BodyText_14>
            <Icon testID="brsd_kordiscountrowcomponent_icon" source={infoSource} style={styles.info} />
          </Explained>
          <BodyText_14 style={reduction}>- {priceText(discountPrice, currency)}</BodyText_14>
        </View>
      )}
      {deliveryFree && (
        <View style={styles.row}>
          <BodyText_14 style={text}>{t('delivery')}</BodyText_14>
          <BodyText_14 style={text}>{t('free')}</BodyText_14>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 4 },
  // If the text is enlarged, an amount that doesn't fit moves to the next line.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: ofWidth(4),
  },
  text: { color: theme.secondary },
  brand: { color: theme.primary },
  discount: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reduction: { color: theme.priceValue },
  info: { width: ofWidth(4.27), height: ofWidth(4.27) },
});
