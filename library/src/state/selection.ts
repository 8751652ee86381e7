import { createAction } from '@reduxjs/toolkit';
import type { MarketListItem } from '../domain/markets';
import { flag, record, text, type Read } from '../domain/read';
import { putInto } from './putInto';
import { slice } from './store';

export type SelectedMarket = MarketListItem & { language?: string };

/** The settings of the pay-later provider. */
export const postpayConfig = record({ in_context: flag, merchant_id: text });

export interface SelectionState {
  /** The code of the chosen market, empty before one is chosen. */
  selectedCountryStore: string;
  /** The record of the chosen market as it was stored at the last save. */
  langStoredata?: SelectedMarket;
  /** Whether the notification permission was last seen granted. */
  pushEnable: boolean;
  postpayConfig: Read<typeof postpayConfig>;
}

export const getSelectedStore = createAction<string>('GET_SELECTED_STORE');
export const fetchSaveLanguage = createAction('FETCH_SAVE_LANGUAGE', (data: SelectedMarket) => ({
  payload: { data },
}));
export const getPushStatus = createAction('PUSH_STATUS', (pushStatus: boolean) => ({
  payload: { pushStatus },
}));
export const initPostpayConfig = createAction('INIT_GET_POSTPAY_CONFIG');
export const loadPostpayConfig = createAction<SelectionState['postpayConfig']>('LOAD_POSTPAY_CONFIG');

const initial: SelectionState = { selectedCountryStore: '', pushEnable: false, postpayConfig: {} };
const put = putInto<SelectionState>();

export const SelectionReducer = slice(
  'SelectionReducer',
  initial,
  (cases) =>
    cases
      .addCase(getSelectedStore, put('selectedCountryStore'))
      .addCase(loadPostpayConfig, put('postpayConfig'))
      .addCase(fetchSaveLanguage, (selection, { payload }) => {
        selection.langStoredata = payload.data;
      })
      .addCase(getPushStatus, (selection, { payload }) => {
        selection.pushEnable = payload.pushStatus;
      }),
  { lasting: true },
);

export const getSelectedMarket = SelectionReducer((selection) => selection.selectedCountryStore);
export const getSelectedCountry = SelectionReducer((selection) => selection.selectedCountryStore || 'are');
export const getSelectedStoreData = SelectionReducer((selection) => selection);
export const hasPushPermission = SelectionReducer((selection) => selection.pushEnable);
