import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import type { FreeGiftPromotion } from '../../domain/product/detail';
import { t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { atMostLines, GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { Picture } from '../../components/Picture';

interface Props {
  gift: FreeGiftPromotion;
  onPress: () => void;
}

/** The gift that comes with a product. */
export function KorFreeGiftLineItem({ gift, onPress }: Props) {
  const { free_sku_title, promo_title, sku_image, coupon } = gift;
  return (
    <Pressable role="button" onPress={onPress} style={styles.row}>
      {!!sku_image && (
        <Picture
          fit="contain"
          url={sku_image}
          width={ofWidth(24)}
          height={ofWidth(24)}
          testID="brsd_korfreegiftlineitem_image"
        />
      )}
      <View style={styles.texts}>
        <BodyText_12 testID="NewArrivalLabel" style={styles.promotion}>
          {promo_title}
        </BodyText_12>
        <BodyText_13
          testID="brsd_korfreegiftlineitem_sku_title_text"
          numberOfLines={atMostLines(2)}
          style={styles.title}
        >
          {free_sku_title}
        </BodyText_13>
        {coupon ? (
          <BodyText_12 style={styles.code}>
            {t('use_code')}{' '}
            <BodyText_12 testID="brsd_korfreegiftlineitem_save_text" style={styles.coupon}>
              {coupon}
            </BodyText_12>{' '}
            {t('in_basket')}
          </BodyText_12>
        ) : (
          <BodyText_12 testID="brsd_korfreegiftlineitem_promocode_text" style={styles.code}>
            {t('with_this_product')}
          </BodyText_12>
        )}
      </View>
      <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(4),
    padding: GUTTER,
    backgroundColor: theme.white,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  promotion: { paddingVertical: 4, paddingHorizontal: 8, color: theme.white, backgroundColor: theme.gift_bg },
  title: { color: theme.primary },
  code: { color: theme.secondary },
  coupon: { color: theme.priceValue },
  arrow: { width: ofWidth(6), height: ofWidth(6) },
});
