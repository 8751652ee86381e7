import type { ActionCreatorWithoutPayload, ActionCreatorWithPayload } from '@reduxjs/toolkit';
import type { Endpoint } from '../api/call';
import { DiscoverList, DYDataFor404, DYDataForNoResults, SuperCTAList } from '../api/home';
import { HttpFailure } from '../api/http';
import { GET_TABBY_CONFIG } from '../api/payments';
import type { CmsBlock } from '../domain/content/blocks';
import { i18n, type Language } from '../i18n';
import { loadTabbyConfig, tabbyConfig } from '../state/payments/payLater';
import { latest } from '../state/engine';
import {
  DiscoverDraft,
  DiscoverError,
  DiscoverSuccess,
  fetch404DYDataSuccess,
  fetchDyDataFor404,
  fetchDyDataForNoResults,
  fetchNoResutlsDYDataSuccess,
  GetDiscoverData,
  GetSuperCTAData,
  initTabbyConfig,
  SuperCTASuccess,
} from '../state/home';
import { load } from './load';
import { contentPage, personalise } from './contentPages';

/** A page below a message: the message does without it. */
const statusPage = (
  action: ActionCreatorWithoutPayload,
  endpoint: (language: Language) => Endpoint,
  success: ActionCreatorWithPayload<CmsBlock[]>,
) =>
  latest(action, async (_, task) => {
    try {
      const { blocks } = await contentPage(endpoint(i18n.locale), task, true);
      if (blocks?.length) await personalise(blocks, 'status', (filled) => task.dispatch(success(filled)));
    } catch {}
  });

export const homeWatchers = {
  DiscoverDataWatcher: latest(GetDiscoverData, async ({ locale, onSuccess }, task) => {
    const { dispatch } = task;
    try {
      const { response, blocks } = await contentPage(DiscoverList(locale), task);
      if (!blocks) return void dispatch(DiscoverError(response));
      const shown = await personalise(
        blocks,
        'home',
        (filled) => dispatch(DiscoverSuccess(filled)),
        (filled) => dispatch(DiscoverDraft(filled)),
      );
      onSuccess?.(shown);
    } catch (failure) {
      dispatch(DiscoverError(failure instanceof HttpFailure ? failure.response : undefined));
    }
  }),

  SuperCTADataWatcher: latest(GetSuperCTAData, async ({ locale, deeplink, onSuccess, onError }, task) => {
    const { dispatch } = task;
    try {
      const { response, blocks } = await contentPage(SuperCTAList(locale, deeplink), task);
      if (!blocks) return onError?.(response);
      const shown = await personalise(blocks, 'home', (filled) => dispatch(SuperCTASuccess(filled)));
      onSuccess?.(shown);
    } catch (failure) {
      onError?.(failure);
    }
  }),

  PageNotFoundDYDataWatcher: statusPage(fetchDyDataFor404, DYDataFor404, fetch404DYDataSuccess),
  NoResultsDYDataWatcher: statusPage(
    fetchDyDataForNoResults,
    DYDataForNoResults,
    fetchNoResutlsDYDataSuccess,
  ),

  initTabbyConfigWatcher: latest(
    initTabbyConfig,
    load({ endpoint: GET_TABBY_CONFIG, read: tabbyConfig, success: loadTabbyConfig }),
  ),
};
