import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GET_APPLICABLE_SHIPPING_METHODS } from '../../api/product';
import { request } from '../../api/request';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { Loaded } from '../../components/Loaded';
import { deliveryIcons } from '../../components/products/deliveryIcons';
import { useDeliveryArea } from '../../components/useDeliveryArea';
import { useLoad } from '../../components/useLoad';
import {
  deliveryMethodsBody,
  fastDeliveryMethods,
  methodsIn,
  shippingMethods,
  type DeliveryLocation,
  type ShippingMethod,
} from '../../domain/product/delivery';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { getDeliveryArea, setDeliveryArea } from '../../state/basket/cart';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { fetchProductDetails, getProduct } from '../../state/product';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13, BodyText_13B, Wrapper } from '../../theme/text';

const fetchMethods = (sku: string) =>
  request(GET_APPLICABLE_SHIPPING_METHODS(), shippingMethods, {
    question: deliveryMethodsBody({ sku }, getDeliveryArea(), getMarketConfig()?.code.alpha2),
  });

function Method({ carrier_code, carrier_title, method_title, available }: ShippingMethod) {
  const icon = deliveryIcons[carrier_code];
  return (
    <View aria-disabled={!available} style={[styles.method, !available && styles.unavailable]}>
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

/** The delivery methods of a product. They depend on the delivery area, so the caller sets the area as the `key`. */
function Methods({ sku }: { sku: string }) {
  const { content, ...load } = useLoad(() => fetchMethods(sku));
  const features = useAppSelector(getMarketConfig)?.features;
  return (
    <Loaded
      {...load}
      content={content && methodsIn(features, content)}
      empty={<BodyText_13 style={styles.empty}>{t('no_data_available')}</BodyText_13>}
    >
      {(methods) => (
        <View testID="brsd_homedelivery_flatList" role="list">
          {methods.map((method, index) => (
            <Method key={index} {...method} />
          ))}
        </View>
      )}
    </Loaded>
  );
}

function AreaLink({ sku, area }: { sku: string; area?: DeliveryLocation }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const product = useAppSelector(getProduct(sku));
  const features = useAppSelector(getMarketConfig)?.features;
  const isUnknown = !product;
  // When the app has restarted with this page in front, the product's own page has not loaded it yet.
  useEffect(() => {
    if (isUnknown) dispatch(fetchProductDetails({ productSKU: sku }));
  }, [dispatch, isUnknown, sku]);
  if (!fastDeliveryMethods(features, product?.detail?.attributes ?? []).length) return null;

  /** Also reloads the product: its page, to which the shopper goes back, shows how it is delivered. */
  function changeArea(chosen: DeliveryLocation) {
    dispatch(setDeliveryArea(chosen));
    dispatch(fetchProductDetails({ productSKU: sku }));
  }
  return (
    <Pressable
      role="link"
      onPress={() => navigation.navigate('CheckAreaAvailabilityPage', { onComplete: changeArea })}
      style={styles.area}
    >
      <BodyText_13 style={styles.link}>
        {area?.label ? `${t('selected_area')}: ${area.label}` : t('check_area_avalability')}
      </BodyText_13>
    </Pressable>
  );
}

/** The ways in which a product is delivered to the shopper's area. */
export default function HomeDeliveryPage() {
  const { sku = '' } = useParams<'HomeDeliveryPage'>();
  const area = useDeliveryArea();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('home_delivery')} />
      <ScrollView contentContainerStyle={styles.page}>
        <Methods key={area?.location_id} sku={sku} />
        <AreaLink sku={sku} area={area} />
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
  unavailable: { opacity: 0.2 },
  icon: { width: ofWidth(6), height: ofHeight(2.8) },
  texts: { flex: 1, gap: 4 },
  time: { color: theme.gray },
  empty: { marginTop: 50, textAlign: 'center' },
  area: { alignSelf: 'center', marginTop: ofHeight(3), padding: 12 },
  link: { textAlign: 'center', textDecorationLine: 'underline', color: theme.black },
});
