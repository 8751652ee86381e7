import { KorSegmentView } from 'brisalde/components/buttons/KorSegmentView';
import { KorFlatListSecondary } from 'brisalde/components/stores/KorFlatListSecondary';
import { KorGetDirection } from 'brisalde/components/stores/KorGetDirection';
import { KorLocationSearch, SEARCH_HEIGHT } from 'brisalde/components/stores/KorLocationSearch';
import { KorStoreSection } from 'brisalde/components/stores/KorStoreSection';
import type { CollectionStore } from 'brisalde/domain/stores/collection';
import { t } from 'brisalde/i18n';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { toastCallbackOf, withFullWidth, type Shelf } from './shelf';

const store = (changes: Partial<CollectionStore> = {}): CollectionStore => ({
  id: 1,
  store_code: 'first',
  store_name: t('kuwait'),
  latitude: 25.2,
  longitude: 55.3,
  address: [{ code: 'street', value: '12' }],
  store_hours: [
    { label: t('today'), value: '10:00 - 22:00' },
    { label: t('holiday'), value: '' },
  ],
  pudo_service: 0,
  rnc_service: 1,
  sts_delivery_time_label: '2',
  omsResult: { code: 'first', price_amount: 'Free' },
  ...changes,
});
const point = () =>
  store({ store_code: 'point', pudo_service: 1, omsResult: { code: 'point', price_amount: '10' } });

function Choice() {
  const [chosen, choose] = useState('first');
  return (
    <KorStoreSection
      label={t('find_a_store')}
      storeItems={[{ ...store(), distance: '2.40' }, point()]}
      chosen={chosen}
      onChoose={({ store_code }) => choose(store_code)}
    />
  );
}

function Views() {
  const [view, show] = useState<0 | 1>(0);
  return (
    <KorSegmentView
      tab1title={t('list_view')}
      tab2title={t('map_view')}
      selectedIndex={view}
      onPressTab={show}
    />
  );
}

const Search = (props: Partial<ComponentProps<typeof KorLocationSearch>>) => (
  <View style={{ height: SEARCH_HEIGHT }}>
    <KorLocationSearch
      title={t('collection_search')}
      placeholder={t('location_place_holder')}
      isNearShopper={false}
      isLocating={false}
      onChoose={toastCallbackOf('Looks around')}
      onLocate={() => toastCallbackOf('Looks for the shopper')()}
      {...props}
    />
  </View>
);

export const stores: Shelf = {
  KorStoreSection: withFullWidth(() => ({ 'one is chosen': <Choice /> })),
  KorFlatListSecondary: withFullWidth(() => ({
    usual: (
      <KorFlatListSecondary
        data={[{ ...store(), distance: '2.40' }, point()]}
        onPressItem={toastCallbackOf('Opens')}
      />
    ),
  })),
  KorGetDirection: () => ({
    store: <KorGetDirection store={store()} distance="2.40" />,
    'collection point, to be closed': (
      <KorGetDirection store={point()} onClose={() => toastCallbackOf('Closes')()} />
    ),
  }),
  KorSegmentView: () => ({ usual: <Views /> }),
  KorLocationSearch: withFullWidth(() => ({
    usual: <Search />,
    'near the shopper': <Search isNearShopper />,
    'looks for the shopper': <Search isLocating />,
  })),
};
