import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { choicesFor, PLACE_FIELDS } from '../../domain/addresses/form';
import type { Place } from '../../domain/addresses/places';
import { t } from '../../i18n';
import { useNavigation, useParams, useRouteName } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { Wrapper } from '../../theme/text';
import { areaExample, PICKER_TITLES, PICKER_ROUTES } from './pickers';
import { PlaceList } from './PlaceList';
import { usePlaces } from '../../components/usePlaces';

const SEARCH = { area: 'search_for_area', city: 'search_for_city', district: 'search_for_district' } as const;

/** The pickers for city, district and area. */
export default function SelectPlace() {
  const navigation = useNavigation();
  const route = useRouteName();
  const field = PLACE_FIELDS.find((name) => PICKER_ROUTES[name] === route) ?? 'area';
  const { chosen, parentId, onComplete } = useParams<'SelectArea'>();
  const market = useAppSelector(getMarketConfig);
  const places = usePlaces();
  function choose(place: Place) {
    navigation.goBack();
    onComplete?.(place);
  }
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t(PICKER_TITLES[field])} />
      <Loaded {...places}>
        {(all) => (
          <PlaceList
            testID={field === 'area' ? t('selectAreaTx') : 'Select City Dropdown'}
            title={t(SEARCH[field])}
            example={field === 'district' ? undefined : areaExample(market)}
            places={choicesFor(field, all, market?.code.alpha2, parentId)}
            chosen={chosen}
            onChoose={choose}
            noteOf={({ parent_id }) => (parent_id === parentId ? undefined : all.byId[parent_id]?.label)}
          />
        )}
      </Loaded>
    </Wrapper>
  );
}
