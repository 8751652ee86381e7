import { GET_BV_CONFIG } from '../api/reviews';
import { addBvDrupalConfig } from '../state/app';
import { watchLatest } from '../state/engine';
import { bvDisplayConfig, GetBVConfig } from '../state/reviews/settings';
import { inBackground, load } from './load';

export const reviewWatchers = {
  GetBVConfigWatcher: watchLatest(
    GetBVConfig,
    load({
      endpoint: GET_BV_CONFIG,
      options: inBackground,
      read: bvDisplayConfig,
      success: addBvDrupalConfig,
    }),
    undefined,
    { isShared: true, outlivesSession: true },
  ),
};
