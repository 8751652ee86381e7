import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { choicesFor, type PlaceField } from '../../domain/addresses/form';
import type { Place } from '../../domain/addresses/places';
import { i18n, t, type TextKey } from '../../i18n';
import { useNavigation, useParams, useRouteName } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { Wrapper } from '../../theme/text';
import { PlaceList } from './PlaceList';
import { usePlaces } from './usePlaces';

/** What each route lets the shopper choose. */
const PICKERS: Record<string, { field: PlaceField; title: TextKey; search: TextKey }> = {
  SelectCity: { field: 'city', title: 'select_city', search: 'search_for_city' },
  SelectDistrict: { field: 'district', title: 'select_district', search: 'search_for_district' },
};
const AREA = { field: 'area', title: 'select_area', search: 'search_for_area' } as const;

/** The route that chooses what stands in a field. */
export const PICKER_ROUTES = { area: 'SelectArea', city: 'SelectCity', district: 'SelectDistrict' } as const;

export interface PickerParams {
  chosen: string;
  /** The city or district that is chosen already. */
  around: string;
  onComplete: (place: Place) => void;
}

/** Chooses a city, a district or an area of the market. */
export default function SelectPlace() {
  const navigation = useNavigation();
  const { field, title, search } = PICKERS[useRouteName()] ?? AREA;
  const { chosen, around, onComplete } = useParams<PickerParams>();
  const market = useAppSelector(getMarketConfig);
  const places = usePlaces();
  function choose(place: Place) {
    navigation.goBack();
    onComplete?.(place);
  }
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t(title)} />
      <Loaded {...places}>
        {(all) => (
          <PlaceList
            testID={field === 'area' ? t('selectAreaTx') : 'Select City Dropdown'}
            title={t(search)}
            placeholder={field === 'area' ? market?.search_placeholder?.[i18n.locale] : undefined}
            places={choicesFor(field, all, market?.code.alpha2, around)}
            chosen={chosen}
            onChoose={choose}
            noteOf={({ parent_id }) => (parent_id === around ? undefined : all.byId[parent_id]?.label)}
          />
        )}
      </Loaded>
    </Wrapper>
  );
}
