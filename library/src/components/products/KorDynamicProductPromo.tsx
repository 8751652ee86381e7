import { StyleSheet } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import type { PromotionLabel } from '../../domain/basket/cart';
import { plainText } from '../../domain/content/html';
import { isRTL } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { OptionalPressable } from '../OptionalPressable';

interface Props {
  /** Without a link it is plain text. */
  productDPromoObj: Omit<PromotionLabel, 'link'> & Partial<PromotionLabel>;
  goToProductListPage: (link: string) => void;
}

/** Tells the shopper what is missing in the bag for an offer, with a link to the offer's products. */
export function KorDynamicProductPromo({ productDPromoObj: { label, link }, goToProductListPage }: Props) {
  return (
    <OptionalPressable
      role={link ? 'link' : undefined}
      onPress={link ? () => goToProductListPage(link) : undefined}
      style={styles.band}
    >
      <BodyText_13 testID="brsd_kordynamicproductpromo_text" style={styles.label}>
        {plainText(label).replace(/\s+/g, ' ')}
      </BodyText_13>
      {link && (
        <Icon
          testID="brsd_kordynamicproductpromo_image"
          source={arrowRightIcon}
          color={theme.gray}
          isMirrored={isRTL}
          style={styles.arrow}
        />
      )}
    </OptionalPressable>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 12,
    backgroundColor: theme.message_background,
  },
  label: { flexShrink: 1, color: theme.filterTagText },
  arrow: { width: 16, height: 16 },
});
