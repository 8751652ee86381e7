import { createAction, createReducer } from '@reduxjs/toolkit';
import type { MarketListItem } from '../domain/markets';
import { putInto } from './putInto';

export type SelectedMarket = MarketListItem & { language?: string };

export interface SelectionState {
  /** The code of the chosen market, empty before one is chosen. */
  selectedCountryStore: string;
  /** The record of the chosen market as it was stored at the last save. */
  langStoredata?: SelectedMarket;
  /** Whether the notification permission was last seen granted. */
  pushEnable: boolean;
  postpayConfig: { in_context?: boolean; merchant_id?: string };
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

export const SelectionReducer = createReducer(initial, (slice) =>
  slice
    .addCase(getSelectedStore, put('selectedCountryStore'))
    .addCase(loadPostpayConfig, put('postpayConfig'))
    .addCase(fetchSaveLanguage, (selection, { payload }) => {
      selection.langStoredata = payload.data;
    })
    .addCase(getPushStatus, (selection, { payload }) => {
      selection.pushEnable = payload.pushStatus;
    }),
);
