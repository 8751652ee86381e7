import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { KorLoader } from '../../components/notices/KorLoader';
import { TryAgain } from '../../components/notices/TryAgain';
import { deliveryIcons } from '../../components/products/deliveryIcons';
import {
  fastWays,
  methodsIn,
  type DeliveryLocation,
  type ShippingMethod,
} from '../../domain/product/delivery';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { getDeliveryArea, setDeliveryArea } from '../../state/basket/cart';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { fetchProductDetails, getApplicableShippingMethods, getProduct } from '../../state/product';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13, BodyText_13B, Wrapper } from '../../theme/text';

function useHomeDelivery(sku: string) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { detail, shippingMethods } = useAppSelector(getProduct(sku)) ?? {};
  const features = useAppSelector(getMarketConfig)?.features;
  const area = useAppSelector(getDeliveryArea);
  const [hasFailed, setFailed] = useState(false);

  const load = useCallback(
    () => dispatch(getApplicableShippingMethods({ productSKU: sku, onError: () => setFailed(true) })),
    [dispatch, sku],
  );
  useEffect(() => {
    if (!shippingMethods) load();
  }, [shippingMethods, area, load]);

  /** The product's own page, below this one, follows. */
  function changeArea(chosen: DeliveryLocation) {
    dispatch(setDeliveryArea(chosen));
    dispatch(fetchProductDetails({ productSKU: sku }));
  }

  return {
    methods: shippingMethods && methodsIn(features, shippingMethods),
    hasFailed,
    tryAgain() {
      setFailed(false);
      load();
    },
    area: area?.label,
    dependsOnArea: fastWays(features, detail?.attributes ?? []).length > 0,
    chooseArea: () => navigation.navigate('CheckAreaAvailabilityPage', { onComplete: changeArea }),
  };
}

function Method({ carrier_code, carrier_title, method_title, available }: ShippingMethod) {
  const icon = deliveryIcons[carrier_code];
  return (
    <View aria-disabled={!available} style={[styles.method, !available && styles.away]}>
      {icon && <Icon source={icon} style={styles.icon} />}
      <View style={styles.texts}>
        <BodyText_13B testID="brsd_kordeliverytypecolumn_deliverymoreinfo_text">
          {carrier_title || t('home_delivery')}
        </BodyText_13B>
        {method_title && <BodyText_12 style={styles.time}>{method_title}</BodyText_12>}
      </View>
    </View>
  );
}

/** The ways in which a product is delivered to the shopper's area. */
export default function HomeDeliveryPage() {
  const { sku = '' } = useParams<{ sku: string }>();
  const { methods, hasFailed, tryAgain, area, dependsOnArea, chooseArea } = useHomeDelivery(sku);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('home_delivery')} />
      <ScrollView contentContainerStyle={styles.page}>
        {!methods && (hasFailed ? <TryAgain onPress={tryAgain} /> : <KorLoader loading />)}
        {methods?.length === 0 && <BodyText_13 style={styles.nothing}>{t('no_data_available')}</BodyText_13>}
        <View testID="brsd_homedelivery_flatList" role="list">
          {methods?.map((method, index) => (
            <Method key={index} {...method} />
          ))}
        </View>
        {dependsOnArea && (
          <Pressable role="link" onPress={chooseArea} style={styles.area}>
            <BodyText_13 style={styles.link}>
              {area ? `${t('selected_area')}: ${area}` : t('check_area_avalability')}
            </BodyText_13>
          </Pressable>
        )}
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: ofHeight(2) },
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GUTTER,
    minHeight: ofHeight(10),
    marginBottom: 8,
    marginHorizontal: GUTTER,
    paddingHorizontal: GUTTER,
    borderWidth: 1,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  away: { opacity: 0.2 },
  icon: { width: ofWidth(6), height: ofHeight(2.8) },
  texts: { flex: 1, gap: 4 },
  time: { color: theme.gray },
  nothing: { marginTop: 50, textAlign: 'center' },
  area: { alignSelf: 'center', marginTop: ofHeight(3), padding: 12 },
  link: { textAlign: 'center', textDecorationLine: 'underline', color: theme.black },
});
