import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { ChoiceField } from './ChoiceField';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Icon } from '../../components/Icon';
import { Loaded } from '../../components/Loaded';
import { deliveryIcons } from '../../components/products/deliveryIcons';
import { placeFieldsOf } from '../../domain/addresses/form';
import type { Place, Places } from '../../domain/addresses/places';
import { i18n, t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { getDeliveryArea } from '../../state/basket/cart';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_12, Wrapper } from '../../theme/text';
import { PlaceList } from './PlaceList';
import { PICKER_TITLES, PICKER_ROUTES, type PickerParams } from './pickers';
import { usePlaces } from '../../components/usePlaces';

/** The delivery methods, with the market's feature flag for each. */
const DELIVERY_METHODS = [
  { code: 'STANDARD', name: 'standard', offer: 'is_standard_delivery', feature: undefined },
  { code: 'SAMEDAY', name: 'sameday', offer: 'is_sameday_delivery', feature: 'sdd' },
  { code: 'EXPRESS', name: 'express', offer: 'is_express_delivery', feature: 'ed' },
] as const;

/** The icons of the delivery methods. Those that an area lacks are faded. */
function DeliveryMethodIcons({ area }: { area: Place }) {
  const features = useAppSelector(getMarketConfig)?.features;
  return DELIVERY_METHODS.map(({ code, name, offer, feature }) => {
    const isOffered = area[offer] && (!feature || features?.[feature]);
    return (
      <View
        key={code}
        accessible={isOffered}
        role="img"
        aria-label={isOffered ? t(name) : undefined}
        aria-hidden={!isOffered}
      >
        <Icon source={deliveryIcons[code]!} style={[styles.icon, !isOffered && styles.away]} />
      </View>
    );
  });
}

const Legend = () => (
  <View style={styles.legend}>
    {DELIVERY_METHODS.map(({ code, name }) => (
      <View key={code} style={styles.way}>
        <Icon source={deliveryIcons[code]!} style={styles.icon} />
        <BodyText_12 isBold>{t(name)}</BodyText_12>
      </View>
    ))}
  </View>
);

function AreaChooser({ places }: { places: Places }) {
  const navigation = useNavigation();
  const { onComplete } = useParams<'CheckAreaAvailabilityPage'>();
  const market = useAppSelector(getMarketConfig);
  const { top } = placeFieldsOf(market?.code.alpha2);
  const present = useAppSelector(getDeliveryArea);
  const [area, setArea] = useState(places.byId[present?.location_id ?? '']);
  const [parentId, setParentId] = useState(top && area?.parent_id);

  function chooseCity() {
    if (!top) return;
    const picker: Partial<PickerParams> = {
      chosen: parentId,
      onComplete({ location_id }) {
        setParentId(location_id);
        setArea(undefined);
      },
    };
    navigation.navigate(PICKER_ROUTES[top], picker);
  }

  function confirm() {
    if (!area) return;
    navigation.goBack();
    onComplete?.(area);
  }

  return (
    <>
      {top && (
        <View style={styles.city}>
          <ChoiceField
            testID="brsd_korcustomtextinput_selectarea"
            title={t(top)}
            placeholder={t(PICKER_TITLES[top])}
            value={places.byId[parentId ?? '']?.label}
            onPress={chooseCity}
          />
        </View>
      )}
      <Legend />
      <PlaceList
        key={parentId}
        testID="Select City Dropdown"
        title={t('search_for_area')}
        example={market?.search_placeholder?.[i18n.locale]}
        places={parentId ? (places.within[parentId] ?? []) : places.areas}
        chosen={area?.location_id}
        onChoose={setArea}
        noteOf={({ parent_id }) => (parentId ? undefined : places.byId[parent_id]?.label)}
        endOf={(place) => <DeliveryMethodIcons area={place} />}
      />
      <View style={styles.foot}>
        <PrimaryButton text={t('select_this_area')} isPossible={!!area} onPress={confirm} />
      </View>
    </>
  );
}

/** Chooses the area for which delivery methods are shown. */
export default function CheckAreaAvailabilityPage() {
  const places = usePlaces();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('check_area_avalability')} />
      <Loaded {...places}>{(all) => <AreaChooser places={all} />}</Loaded>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  city: { padding: GUTTER },
  legend: { flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: ofHeight(1) },
  way: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 22, height: 22 },
  away: { opacity: 0.25 },
  foot: {
    padding: GUTTER,
    borderTopWidth: 1,
    borderTopColor: theme.price_border,
    backgroundColor: theme.white,
  },
});
