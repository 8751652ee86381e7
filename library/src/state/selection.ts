import { createAction } from '@reduxjs/toolkit';
import { MARKET_CODES, marketListItemFields } from '../domain/markets';
import { always, flag, oneOf, or, record, text, type Read } from '../domain/read';
import { putInto } from './putInto';
import { addSlice } from './store';

export const selectedMarket = record({ ...marketListItemFields, language: text });
export type SelectedMarket = Read<typeof selectedMarket>;

const selection = always({
  /** The code of the chosen market, empty before one is chosen. */
  selectedCountryStore: or<string>(oneOf(...MARKET_CODES), ''),
  /** The record of the chosen market as it was stored at the last save. */
  langStoredata: selectedMarket,
  /** Whether notifications were allowed when the app last checked. */
  pushEnable: or(flag, false),
});
export type SelectionState = Read<typeof selection>;

export const getSelectedStore = createAction<string>('GET_SELECTED_STORE');
export const fetchSaveLanguage = createAction('FETCH_SAVE_LANGUAGE', (data: SelectedMarket) => ({
  payload: { data },
}));
export const getPushStatus = createAction('PUSH_STATUS', (pushStatus: boolean) => ({
  payload: { pushStatus },
}));

const put = putInto<SelectionState>();

export const SelectionReducer = addSlice(
  'SelectionReducer',
  selection,
  (cases) =>
    cases
      .addCase(getSelectedStore, put('selectedCountryStore'))
      .addCase(fetchSaveLanguage, (selection, { payload }) => {
        selection.langStoredata = payload.data;
      })
      .addCase(getPushStatus, (selection, { payload }) => {
        selection.pushEnable = payload.pushStatus;
      }),
  { outlivesSession: true },
);

/** Empty before a market is chosen: `getSelectedCountry` is the Emirates then. */
export const getSelectedMarket = SelectionReducer((selection) => selection.selectedCountryStore);
export const getSelectedCountry = SelectionReducer((selection) => selection.selectedCountryStore || 'are');
export const getSelectedStoreData = SelectionReducer((selection) => selection);
export const hasPushPermission = SelectionReducer((selection) => selection.pushEnable);
