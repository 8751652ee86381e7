import { GET_AREA_LIST, SELECT_AREA } from '../api/addresses';
import { call } from '../api/call';
import { placesIn } from '../domain/addresses/places';
import { areaListFailed, areaListLoaded, selectAreaList } from '../state/addresses';
import { latest } from '../state/engine';

export const addressWatchers = {
  GetAreaWatcher: latest(
    selectAreaList,
    async ({ countryCode }, { signal, dispatch }) => {
      const questions = [GET_AREA_LIST(countryCode), SELECT_AREA(countryCode)];
      const answers = await Promise.all(questions.map((question) => call(question, { signal }))).catch(
        () => [],
      );
      const places = placesIn(answers[0]?.data, answers[1]?.data);
      dispatch(places ? areaListLoaded({ countryCode, places }) : areaListFailed({ countryCode }));
    },
    ({ countryCode }) => countryCode,
  ),
};
