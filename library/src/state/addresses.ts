import { createAction } from '@reduxjs/toolkit';
import type { Places } from '../domain/addresses/places';
import { getMarketConfig } from './market';
import { addSlice, type RootState } from './store';

interface PlacesLoad {
  places?: Places;
  hasFailed: boolean;
}

/** The places of each market, by its alpha-2 code. */
interface AddressState {
  markets: Partial<Record<string, PlacesLoad>>;
}

/** Loads all places of a market, which pickers, forms and address cards share. */
export const selectAreaList = createAction<{ countryCode: string }>('GET_AREALIST');
export const areaListLoaded = createAction<{ countryCode: string; places: Places }>('GET_AREALIST_SUCESS');
export const areaListFailed = createAction<{ countryCode: string }>('GET_AREALIST_ERROR');

const initial: AddressState = { markets: {} };

export const SelectAreaReducer = addSlice(
  'SelectAreaReducer',
  initial,
  (cases) =>
    cases
      .addCase(selectAreaList, ({ markets }, { payload: { countryCode } }) => {
        markets[countryCode] = { hasFailed: false };
      })
      .addCase(areaListLoaded, ({ markets }, { payload: { countryCode, places } }) => {
        markets[countryCode] = { places, hasFailed: false };
      })
      .addCase(areaListFailed, ({ markets }, { payload: { countryCode } }) => {
        markets[countryCode] = { hasFailed: true };
      }),
  { outlivesSession: true },
);

/** The places of the selected market, and whether their request has failed; undefined before they are requested. */
export const getPlacesLoad = (root?: RootState) =>
  SelectAreaReducer(({ markets }) => markets[getMarketConfig(root)?.code.alpha2 ?? ''])(root);
export const getPlaces = (root?: RootState) => getPlacesLoad(root)?.places;
