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
/** The title of the recommendations below the basket and on the order confirmation. */
export const getCrosssellTitle = () => getStaticTexts()?.pdp_crosssell_title || t('crosssell_msg');
