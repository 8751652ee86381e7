import { createAction, current } from '@reduxjs/toolkit';
import { cmsBlock, type CmsBlock } from '../domain/content/blocks';
import { contentViews, homeRules } from '../domain/content/contentWalk';
import {
  always,
  numberOrText,
  flag,
  list,
  needed,
  number,
  oneOf,
  or,
  raw,
  record,
  text,
  type Read,
} from '../domain/read';
import { i18n, type Language } from '../i18n';
import { putInto } from './putInto';
import { addSlice } from './store';

const blocks = or(list(cmsBlock), []);
const refusal = record({ status: number, data: raw });
type Refusal = Read<typeof refusal>;

const home = always({
  /** The home page is loading. */
  loading: or(flag, false),
  /** The home page. */
  discoverdata: blocks,
  /** The home page while its campaigns are loading. It is shown only if the device has no earlier home page. */
  draft: blocks,
  /** An earlier version of the page had recommendations. */
  isDyRecomAvalable: or(flag, false),
  /** The response of the last request if it failed; empty when there was no response. */
  discovererror: refusal,
  /** The last page opened by a super call-to-action. */
  suparctadata: blocks,
  /** The most frequent searches, in the language in which they were loaded. */
  trendingSearchData: record({ language: needed(oneOf('en', 'ar')), queries: needed(list(text)) }),
});
export type HomeState = Read<typeof home>;

export const GetDiscoverData = createAction<{ locale: Language }>('DISCOVERDATA');
/** The home page has loaded. Dispatched again when recommendations arrive later. */
export const DiscoverSuccess = createAction<CmsBlock[]>('DISCOVERDATA_SUCCESS');
/** The home page while its campaigns are loading. Only the blocks before the first campaign are shown. */
export const DiscoverDraft = createAction<CmsBlock[]>('DISCOVERDATA_DRAFT');
export const DiscoverError = createAction<Refusal | undefined>('DISCOVERDATA_ERROR');
export const GetSuperCTAData = createAction<{ locale: Language; deeplink: string }>('SUPERCTADATA');
export const SuperCTASuccess = createAction<CmsBlock[]>('SUPERCTADATA_SUCCESS');
export const ClearDiscoverData = createAction('CLEARDISCOVERDATA');
export const initTrendingSearch =
  createAction<NonNullable<HomeState['trendingSearchData']>>('TRENDING_SEARCH');

const cleared = { discoverdata: [], draft: [], suparctadata: [], discovererror: undefined };
const put = putInto<HomeState>();

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
const hasRecommendations = (blocks: CmsBlock[]) =>
  contentViews(blocks, homeRules).some(({ kind }) => kind === 'recommendations');

export const DiscoverReducer = addSlice(
  'DiscoverReducer',
  home,
  (cases) =>
    cases
      .addCase(GetDiscoverData, (home) => {
        home.loading = true;
      })
      .addCase(DiscoverDraft, (home, { payload }) => {
        if (!home.discoverdata.length) home.draft = payload;
      })
      .addCase(DiscoverSuccess, (home, { payload }) => {
        const { discoverdata, loading } = current(home);
        home.loading = false;
        home.discovererror = undefined;
        home.draft = [];
        if (isSame(discoverdata, payload)) return; // so that nothing is drawn again
        if (loading) home.isDyRecomAvalable ||= hasRecommendations(discoverdata);
        home.discoverdata = payload;
      })
      .addCase(DiscoverError, (home, { payload }) => {
        home.loading = false;
        home.discovererror = payload ?? {};
        home.draft = [];
      })
      .addCase(SuperCTASuccess, put('suparctadata'))
      .addCase(ClearDiscoverData, (home) => void Object.assign(home, cleared))
      .addCase(initTrendingSearch, (home, { payload }) => {
        // Each change encrypts and stores the whole slice.
        if (!isSame(home.trendingSearchData, payload)) home.trendingSearchData = payload;
      }),
  { outlivesSession: true },
);

interface StatusPagesState {
  /** The blocks below the message of the not-found page. */
  DYDataFor404: CmsBlock[];
  /** The same for a search without results. No page of this app shows them. */
  DYDataForNoResults: CmsBlock[];
}

export const fetchDyDataFor404 = createAction('FETCH_DYDATA_FOR_404');
export const fetch404DYDataSuccess = createAction<CmsBlock[]>('FETCH_DYDATA_FOR_404_SUCCESS');
export const fetchDyDataForNoResults = createAction('FETCH_NO_RESULTS_DYDATA');
export const fetchNoResutlsDYDataSuccess = createAction<CmsBlock[]>('FETCH_NO_RESULTS_DYDATA_SUCCESS');

const emptyPages: StatusPagesState = { DYDataFor404: [], DYDataForNoResults: [] };
const putPage = putInto<StatusPagesState>();

export const DYComponentReducer = addSlice('DYComponentReducer', emptyPages, (cases) =>
  cases
    .addCase(fetch404DYDataSuccess, putPage('DYDataFor404'))
    .addCase(fetchNoResutlsDYDataSuccess, putPage('DYDataForNoResults')),
);

export const getHomeBlocks = DiscoverReducer(({ discoverdata, draft }) =>
  discoverdata.length ? discoverdata : draft,
);
export const isHomeDraft = DiscoverReducer((home) => home.draft.length > 0);
export const isHomeLoading = DiscoverReducer((home) => home.loading);
/** The home page is loading, and there is nothing to show yet. */
export const isHomeAwaited = DiscoverReducer(
  ({ loading, discoverdata, draft }) => loading && !discoverdata.length && !draft.length,
);
export const hasHomeFailed = DiscoverReducer((home) => !!home.discovererror);
const statusIn = record({ status: numberOrText });
/** The status in the body of the content service's response. */
export const getHomeFailureStatus = DiscoverReducer((home) => statusIn(home.discovererror?.data)?.status);
export const hadRecommendations = DiscoverReducer((home) => home.isDyRecomAvalable);
export const getSuperCTABlocks = DiscoverReducer((home) => home.suparctadata);
export const getNotFoundBlocks = DYComponentReducer((pages) => pages.DYDataFor404);

const NONE: string[] = [];
/** The most frequent searches; empty until they have loaded in the current language. */
export const getTrendingSearches = DiscoverReducer(({ trendingSearchData: trending }) =>
  trending?.language === i18n.locale ? trending.queries : NONE,
);
