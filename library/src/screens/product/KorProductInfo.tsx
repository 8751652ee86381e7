import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import expressIcon from '../../../assets/images/expressDeliveryIcon/express_delivery_icon.png';
import sameDayIcon from '../../../assets/images/samedayDeliveryIcon/sameday_delivery_icon.png';
import type { FastDeliveryMethod } from '../../domain/product/delivery';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { arabicDigits } from '../../domain/texts';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { addZeroes } from '../../services/money';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_13, BodyText_16B } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';
import { Price } from '../../components/products/Price';

const FAST_WAYS = {
  SAMEDAY: {
    icon: sameDayIcon,
    text: 'sameday_delivery_available',
  },
  EXPRESS: {
    icon: expressIcon,
    text: 'express_delivery_available',
  },
} as const;

interface Props {
  /** `brand_logo` is empty for a brand without a logo. While it is undefined, room is left for a logo. */
  product: Pick<ProductDetail, 'title' | 'promotions'> & { brand_logo?: string };
  /** The chosen shade, or the product itself, with the price and the item code. */
  variant: Pick<ProductVariant, 'sku' | 'final_price' | 'original_price' | 'labels'>;
  fastDeliveryMethods?: FastDeliveryMethod[];
  isGift?: boolean;
  /** The loyalty points that the product earns. */
  points?: ReactNode;
  /** The promotions of pay-later providers. */
  children?: ReactNode;
}

/** The head of a product: the brand's logo, the name, the price, promotions and fast delivery. */
export function KorProductInfo({
  product,
  variant,
  fastDeliveryMethods = [],
  isGift,
  points,
  children,
}: Props) {
  const { title, brand_logo, promotions } = product;
  const isNew = variant.labels.some(({ text }) => text === t('new_arrivals'));
  const [hasRoomForLogo] = useState(brand_logo !== '');
  return (
    <View style={styles.block}>
      {hasRoomForLogo && (
        <View style={styles.logo}>
          {brand_logo && <Picture fit="contain" url={brand_logo} width={ofWidth(80)} height={LOGO} />}
        </View>
      )}
      <BodyText_16B testID="ProductName" role="heading" style={styles.name}>
        {title}
      </BodyText_16B>
      <Price
        testID="ProductPrice"
        amount={variant.final_price}
        former={variant.original_price}
        format={addZeroes}
        size={18}
        style={styles.text}
      />
      {points}
      {promotions.map(
        ({ text, deeplink }) =>
          !deeplink && (
            <BodyText_13 key={text} testID="PromotionText" style={[styles.text, styles.promotion]}>
              ({text})
            </BodyText_13>
          ),
      )}
      {isNew && (
        <BodyText_13 testID="NewArrivalLabel" style={styles.text}>
          {t('new_arrivals')}
        </BodyText_13>
      )}
      <BodyText_12 style={[styles.text, styles.code]}>
        {t('item_code')}: {isGift && isRTL ? arabicDigits(variant.sku) : variant.sku}
      </BodyText_12>
      {children}
      {fastDeliveryMethods.map((method) => (
        <View key={method} style={styles.delivery}>
          <Icon source={FAST_WAYS[method].icon} style={styles.icon} />
          <BodyText_12 style={styles.deliveryText}>{t(FAST_WAYS[method].text)}</BodyText_12>
        </View>
      ))}
    </View>
  );
}

const LOGO = ofHeight(5);

const styles = styleSet('KorProductInfoStyle', {
  block: {
    alignItems: 'center',
    gap: 8,
    paddingVertical: ofHeight(2),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  logo: { height: LOGO },
  name: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center' },
  promotion: { color: theme.price },
  code: { color: theme.light_gray },
  delivery: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minWidth: ofWidth(58),
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.price_border,
  },
  icon: { width: ofWidth(5), height: ofWidth(5) },
  deliveryText: { color: theme.subheader },
});
