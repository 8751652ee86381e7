import { createAction } from '@reduxjs/toolkit';
import type { StaticTexts } from '../domain/staticTexts';
import { t } from '../i18n';
import { putInto } from './putInto';
import { addSlice } from './store';

interface StaticTextState {
  texts?: StaticTexts;
}

export const fetchStaticTexts = createAction('FETCH_CROSS_UP_SELL_HEADER_DATA');
export const loadStaticTexts = createAction<StaticTexts>('LOAD_CROSS_UP_SELL_HEADER_DATA');

const initial: StaticTextState = {};

export const StaticTextReducer = addSlice(
  'StaticTextReducer',
  initial,
  (cases) => cases.addCase(loadStaticTexts, putInto<StaticTextState>()('texts')),
  { outlivesSession: true },
);

export const getStaticTexts = StaticTextReducer(({ texts }) => texts);
/** The title of the products that go with a whole bag. */
export const getCrosssellTitle = () => getStaticTexts()?.pdp_crosssell_title || t('crosssell_msg');
