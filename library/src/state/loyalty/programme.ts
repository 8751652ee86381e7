import { createAction } from '@reduxjs/toolkit';
import type { DictionaryItem, DictionaryName } from '../../domain/loyalty/dictionaries';
import type { TierTracker } from '../../domain/loyalty/progress';
import { AppReducer } from '../app';
import { endsSession } from '../session';
import { addSlice } from '../store';

/** The programme's settings from the remote configuration. */
export const getOrviConfig = AppReducer((app) => app.orvi_phone_code_list);

// What the loyalty service says about the programme. Not stored on the device.

export const dictionaryLoaded = createAction<{ name: DictionaryName; items: DictionaryItem[] }>(
  'ORVI_DICTIONARY_DATA',
);
/** Loads the signed-in member's points. */
export const OrviGetUserPointsAction = createAction('ORVI_FETCH_USER_POINTS');
/** Loads the signed-in member's tier. */
export const OrviGetTierInfoAction = createAction('ORVI_GET_TIER_INFORMATION');
/** Loads how far the signed-in member has come towards the next tier. */
export const OrviGetTierProgress = createAction('ORVI_GET_TIER_PROGRESS');
export const tierProgressLoaded = createAction<TierTracker[]>('ORVI_GET_TIER_PROGRESS_LOAD');

interface OrviState {
  dictionaries: Partial<Record<DictionaryName, DictionaryItem[]>>;
  trackers: TierTracker[];
}
const initial: OrviState = { dictionaries: {}, trackers: [] };

/** The dictionaries outlive the session, because pages stay open when a session ends, and need them. */
export const OrviReducer = addSlice(
  'OrviReducer',
  initial,
  (cases) =>
    cases
      .addCase(dictionaryLoaded, ({ dictionaries }, { payload: { name, items } }) => {
        dictionaries[name] = items;
      })
      .addCase(tierProgressLoaded, (state, { payload }) => {
        state.trackers = payload;
      })
      .addMatcher(endsSession, (state) => {
        state.trackers = [];
      }),
  { outlivesSession: true },
);

/** The items of a dictionary: undefined until it is loaded, and an empty list if that has failed. */
export const getDictionary = (name: DictionaryName) => OrviReducer((state) => state.dictionaries[name]);
export const getTierTrackers = OrviReducer((state) => state.trackers);
