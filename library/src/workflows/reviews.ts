import { GET_BV_CONFIG } from '../api/reviews';
import { latest } from '../state/engine';
import { bvDisplayConfig, GetBVConfig } from '../state/reviews';
import { ask } from './ask';

export const reviewWatchers = {
  GetBVConfigWatcher: latest(GetBVConfig, ask({ at: GET_BV_CONFIG, read: bvDisplayConfig })),
};
