import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import type { Position } from '../../domain/markets';
import type { BrowsedStore } from '../../domain/stores/collection';
import { getCoordinatesFromPlaceId, locateShopper } from '../../services/addresses/places';
import { store } from '../../state/store';
import { useStoreSearch } from './useStoreSearch';

vi.mock('../../services/addresses/places');

const middle = { latitude: 25.2, longitude: 55.27 };
const marina = { latitude: 25.08, longitude: 55.14 };
const storeAt = (position: Position, store_code: string): BrowsedStore => ({
  ...position,
  store_code,
  store_name: store_code,
  address: [],
  store_hours: [],
  pudo_service: 0,
});
const stores = [storeAt(middle, 'Deira'), storeAt(marina, 'Marina')];

test.each([
  ['the phone finds its position later', 0, () => {}],
  ['the stores around the shopper arrive later', 1, (search: Search) => search.locate()],
  ['the stores around a place arrive later', 1, (search: Search) => void search.choosePlace('marina')],
])(
  'a store that the shopper chooses stays chosen when %s, and only a search returns the list to its top',
  async (_, searches, begin) => {
    let find!: (position: Position) => void;
    const finding = new Promise<Position>((resolve) => (find = resolve));
    vi.mocked(locateShopper).mockReturnValue(finding);
    vi.mocked(getCoordinatesFromPlaceId).mockReturnValue(finding);
    let search!: Search;
    const start = { around: middle };
    function Page() {
      search = useStoreSearch({
        find: async (around) => stores.filter(({ latitude }) => latitude === around?.latitude),
        isLocal: true,
        start,
      });
      return null;
    }
    mount(
      <Provider store={store}>
        <Page />
      </Provider>,
    );
    const listed = () => search.stores.content?.map(({ store_code }) => store_code);
    await vi.waitFor(() => expect(listed()).toEqual(['Deira']));
    begin(search);
    search.choose('Deira');
    find(marina);
    await vi.waitFor(() => expect(listed()).toContain('Marina'));
    expect([search.chosen?.store_code, search.searches]).toEqual(['Deira', searches]);
  },
);
type Search = ReturnType<typeof useStoreSearch<BrowsedStore>>;
