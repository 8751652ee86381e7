import type { ActionCreatorWithPayload, PayloadActionCreator } from '@reduxjs/toolkit';
import type { Endpoint } from '../api/call';
import { DiscoverList, DYDataFor404, DYDataForNoResults, SuperCTAList } from '../api/home';
import { HttpFailure } from '../api/http';
import type { CmsBlock } from '../domain/content/blocks';
import type { PersonalisedPage } from '../domain/content/personalisation';
import { i18n } from '../i18n';
import { reportFault } from '../platform/failures';
import { whenIdle } from '../platform/whenIdle';
import { watchLatest } from '../state/engine';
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
  SuperCTASuccess,
} from '../state/home';
import { requestContentPage, personalise } from '../services/contentPages';

/** The workflow of additional content, such as the blocks of the not-found page. After a failure the old blocks stay. */
const extraPage = <Payload>(
  action: PayloadActionCreator<Payload>,
  endpoint: (payload: Payload) => Endpoint,
  page: PersonalisedPage,
  success: ActionCreatorWithPayload<CmsBlock[]>,
) =>
  watchLatest(action, async (payload, { signal, dispatch }) => {
    try {
      const { blocks } = await requestContentPage(endpoint(payload), signal, true);
      if (blocks.length) await personalise(blocks, page, (filled) => dispatch(success(filled)));
    } catch (failure) {
      reportFault(failure);
    }
  });

export const homeWatchers = {
  DiscoverDataWatcher: watchLatest(
    GetDiscoverData,
    async ({ locale }, { signal, dispatch }) => {
      try {
        const { blocks } = await requestContentPage(DiscoverList(locale), signal);
        dispatch(DiscoverDraft(blocks));
        // The first screen is rendered before the campaigns are requested.
        await new Promise<void>((resolve) => void whenIdle(resolve));
        await personalise(blocks, 'home', (filled) => dispatch(DiscoverSuccess(filled)));
      } catch (failure) {
        dispatch(DiscoverError(failure instanceof HttpFailure ? failure.response : undefined));
      }
    },
    undefined,
    { outlivesSession: true },
  ),

  SuperCTADataWatcher: extraPage(
    GetSuperCTAData,
    ({ locale, deeplink }) => SuperCTAList(locale, deeplink),
    'home',
    SuperCTASuccess,
  ),
  PageNotFoundDYDataWatcher: extraPage(
    fetchDyDataFor404,
    () => DYDataFor404(i18n.locale),
    'status',
    fetch404DYDataSuccess,
  ),
  NoResultsDYDataWatcher: extraPage(
    fetchDyDataForNoResults,
    () => DYDataForNoResults(i18n.locale),
    'status',
    fetchNoResutlsDYDataSuccess,
  ),
};
