import { createAction } from '@reduxjs/toolkit';
import type { SearchSettings } from '../domain/listing/searchIndex';
import { addSlice } from './store';

/** The kinds of search settings: those of the search, of categories and of offers. */
export type SearchPurpose = 'search' | 'plp' | 'promotion';

export const setAlgoliaSettings = createAction<{ purpose: SearchPurpose; settings: SearchSettings }>(
  'SET_ALGOLIA_SETTINGS',
);

/** Removes the settings. They are requested again when they are needed. */
export const clearAlgoliaSettings = createAction('CLEAR_ALGOLIA_SETTINGS');

const initial: Partial<Record<SearchPurpose, SearchSettings>> = {};

export const SearchListReducer = addSlice('SearchListReducer', initial, (cases) =>
  cases
    .addCase(setAlgoliaSettings, (known, { payload }) => {
      known[payload.purpose] = payload.settings;
    })
    .addCase(clearAlgoliaSettings, () => initial),
);

export const getSearchSettings = (purpose: SearchPurpose) => SearchListReducer((known) => known[purpose]);
