import type { BvDisplayConfig } from '../state/app';
import { GetBVConfig } from '../state/reviews';
import { GET_BV_CONFIG } from '../api/reviews';
import { request } from '../api/request';
import { latest } from '../state/engine';

export const reviewWatchers = {
  GetBVConfigWatcher: latest(GetBVConfig, async ({ onSuccess, onError }, { wait }) => {
    try {
      const { response } = await wait(request<BvDisplayConfig>(GET_BV_CONFIG(), 'GET'));
      onSuccess?.(response.data);
    } catch (failure) {
      onError?.(failure);
    }
  }),
};
