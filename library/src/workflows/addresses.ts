import { GET_AREA_LIST, SELECT_AREA } from '../api/addresses';
import { request } from '../api/request';
import { topSegmentOf } from '../domain/addresses/form';
import { addressStructure, deliveryLocations, placesIn } from '../domain/addresses/places';
import { areaListFailed, areaListLoaded, selectAreaList } from '../state/addresses';
import { watchLatest } from '../state/engine';

export const addressWatchers = {
  GetAreaWatcher: watchLatest(
    selectAreaList,
    async ({ countryCode }, { signal, dispatch }) => {
      const options = { signal, quiet: true };
      try {
        const [locations, structure] = await Promise.all([
          request(GET_AREA_LIST(countryCode), deliveryLocations, options),
          request(SELECT_AREA(countryCode), addressStructure, options),
        ]);
        dispatch(
          areaListLoaded({ countryCode, places: placesIn(locations, structure, topSegmentOf(countryCode)) }),
        );
      } catch {
        dispatch(areaListFailed({ countryCode }));
      }
    },
    ({ countryCode }) => countryCode,
    { outlivesSession: true },
  ),
};
