import { StyleSheet, View } from 'react-native';
import shopIcon from '../../../assets/images/clickandCollect/click-and-collect.png';
import { KorDeliveryType } from './KorDeliveryType';
import type { ProductDetail, ProductVariant } from '../../domain/product/detail';
import { isOffered } from '../../domain/product/purchase';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13B } from '../../theme/text';

interface Props {
  product: ProductDetail;
  variant: ProductVariant;
  openHomeDelivery: () => void;
  openStores: () => void;
}

/** Home delivery and click & collect. */
export function DeliveryOptions({ product, variant, openHomeDelivery, openStores }: Props) {
  const { home_delivery: home, click_and_collect: collect } = product.delivery_options;
  return (
    <View style={styles.section}>
      <BodyText_13B role="heading" style={styles.heading}>
        {t('delivery_type')}
      </BodyText_13B>
      <View testID="qxn_ChooseDeliveryType" style={styles.ways}>
        <KorDeliveryType
          DeliveryOption={home?.title}
          Description={home?.subtitle}
          disable={!isOffered('home_delivery', variant)}
          onPress={openHomeDelivery}
        />
        <KorDeliveryType
          DeliveryTypeIcon={shopIcon}
          DeliveryOption={collect?.title || t('click_collect')}
          Description={collect?.subtitle || t('click_collect_desc')}
          MoreInfo={t('find_stores')}
          disable={!isOffered('click_and_collect', variant)}
          onPress={openStores}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: ofHeight(2), marginHorizontal: GUTTER },
  heading: { textAlign: 'center', color: theme.primary },
  ways: { flexDirection: 'row', gap: ofWidth(2) },
});
