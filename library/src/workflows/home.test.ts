import { beforeEach, expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { cmsBlock, type CmsBlock } from '../domain/content/blocks';
import { MARKET_CONFIG } from '../domain/markets';
import { events } from '../events';
import { addMarketConfig } from '../state/app';
import {
  ClearDiscoverData,
  fetchDyDataFor404,
  GetDiscoverData,
  GetSuperCTAData,
  DYComponentReducer,
  DiscoverReducer,
  getHomeBlocks,
  isHomeDraft,
} from '../state/home';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { startWorkflows } from '../state/engine';
import { homeWatchers } from './home';

startWorkflows([homeWatchers]);

const campaign = (name: string) =>
  cmsBlock({
    type: 'promo_block',
    field_promo_block_seo_title: [{ value: name }],
    field_promo_block_seo_text: [{ value: 'For you' }],
  });
const heading = (value: string) => cmsBlock({ type: 'block', value });
const page = [
  campaign('DEMO_RECOMMENDATION'),
  campaign('DEMO_KDL_RECOMMENDATIONS'),
  campaign('DEMO_BANNER'),
  campaign('NO_SUCH_BANNER'),
  heading('New'),
];

let sandbox: ReturnType<typeof connectSandbox>;
const answer = (path: string, blocks: CmsBlock[]) =>
  sandbox.overrideResponse({ path, body: { blocks }, times: 1 });
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

/** Names what the personalisation service has put into each block. */
const filled = (blocks: CmsBlock[]) =>
  blocks.map(({ dyCarousalData, dyKDLCarousalData, json }) =>
    [dyCarousalData && 'products', dyKDLCarousalData && 'deals', json && 'banner'].filter(Boolean).join(),
  );

beforeEach(async () => {
  vi.useFakeTimers();
  sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('kwt'));
  store.dispatch(ClearDiscoverData());
  await answer('page=front', page);
});

test('the home page is shown without its campaigns until their content has loaded', async () => {
  await sandbox.overrideResponse({ path: 'loadBanner', delay: 600 });
  store.dispatch(GetDiscoverData({ locale: 'ar' }));
  await pass(599);
  expect(DiscoverReducer()).toMatchObject({ loading: true, discoverdata: [] });
  expect([isHomeDraft(), getHomeBlocks().length]).toEqual([true, page.length]);
  await pass(1);
  const { loading, discoverdata } = DiscoverReducer();
  expect(filled(discoverdata)).toEqual(['products', 'deals', 'banner', '', '']);
  expect(discoverdata[0].dyCarousalData).toMatchObject({ title: 'For you', items: { length: 10 } });
  expect([loading, isHomeDraft()]).toEqual([false, false]);
  const [{ body }] = await sandbox.received('sendRecommendationRequest');
  expect(body).toMatchObject({ selector: 'bestsellers', context: { type: 'HOMEPAGE', lng: 'en_KW' } });
});

test('the home page waits three seconds for its campaigns; later content is added unless a newer load has begun', async () => {
  await sandbox.overrideResponse({ path: 'loadBanner', sent: 'DEMO_BANNER', delay: 3500 });
  await sandbox.overrideResponse({ path: 'sendRecommendationRequest', sent: 'deals', delay: 5000 });
  store.dispatch(GetDiscoverData({ locale: 'en' }));
  await pass(2999);
  expect(DiscoverReducer().loading).toBe(true);
  await pass(1);
  expect(filled(DiscoverReducer().discoverdata)).toEqual(['products', '', '', '', '']);
  await pass(1000);
  expect(filled(DiscoverReducer().discoverdata)).toEqual(['products', '', 'banner', '', '']);

  await answer('page=front', [heading('Newer'), heading('Newest')]);
  store.dispatch(GetDiscoverData({ locale: 'en' }));
  await pass(5000);
  expect(DiscoverReducer().discoverdata).toEqual([heading('Newer'), heading('Newest')]);
});

test('when the home page is loaded again during a load, only the newer page is shown', async () => {
  await sandbox.overrideResponse({ path: 'sendRecommendationRequest', delay: 5000 });
  await sandbox.overrideResponse({
    path: '/en/.*page=front',
    body: { blocks: [heading('New')] },
    delay: 3000,
  });
  store.dispatch(GetDiscoverData({ locale: 'ar' }));
  await pass(500);
  store.dispatch(GetDiscoverData({ locale: 'en' }));
  await pass(2999);
  expect(DiscoverReducer()).toMatchObject({ loading: true, discoverdata: [] });
  await pass(10);
  expect(DiscoverReducer()).toMatchObject({ loading: false, discoverdata: [heading('New')] });
});

test.each([
  ['has no blocks', { body: {} }, 200],
  ['has the status 202', { status: 202, body: { blocks: [heading('Not yet')] } }, 202],
  ['has the status 404', { status: 404 }, 404],
  ['is null', { body: 'null' }, 200],
])(
  'when the response %s, the home page keeps its blocks and the load ends with an error',
  async (_, fault, status) => {
    store.dispatch(GetDiscoverData({ locale: 'en' }));
    await pass(1000);
    const { discoverdata } = DiscoverReducer();
    expect(discoverdata).toHaveLength(page.length);

    await sandbox.overrideResponse({ path: 'page=front', ...fault });
    store.dispatch(GetDiscoverData({ locale: 'en' }));
    await pass(1000);
    expect(DiscoverReducer()).toMatchObject({ loading: false, discoverdata });
    expect(DiscoverReducer().discovererror?.status).toBe(status);
  },
);

test('the page of a super call-to-action is filled like the home page, and a failed reload keeps its blocks', async () => {
  const deeplink = '/rest/v1/page/advanced?url=gift-guide';
  await answer('gift-guide', page);
  store.dispatch(GetSuperCTAData({ locale: 'en', deeplink }));
  await pass(1000);
  const { suparctadata } = DiscoverReducer();
  expect(filled(suparctadata)).toEqual(['products', 'deals', 'banner', '', '']);

  await sandbox.overrideResponse({ path: 'gift-guide', status: 404 });
  store.dispatch(GetSuperCTAData({ locale: 'en', deeplink }));
  await pass(1000);
  expect(DiscoverReducer().suparctadata).toBe(suparctadata);
});

test('the not-found page waits three seconds for its campaigns, and a failed reload keeps them without an error page', async () => {
  const raised = vi.fn();
  events.on('MaintanenceError', raised);
  const shown = () => DYComponentReducer().DYDataFor404;
  await answer('pagenotfounddy', page);
  await sandbox.overrideResponse({ path: 'sendRecommendationRequest', delay: 5000 });
  store.dispatch(fetchDyDataFor404());
  await pass(2999);
  expect(shown()).toEqual([]);
  await pass(1);
  expect(filled(shown())).toEqual(['', '', 'banner', '', '']);
  await pass(2000);
  expect(filled(shown())).toEqual(['', 'products', 'banner', '', '']);

  for (const fault of [{ body: { blocks: [] } }, { status: 503 }]) {
    await sandbox.overrideResponse({ path: 'pagenotfounddy', ...fault, times: 1 });
    store.dispatch(fetchDyDataFor404());
    await pass(3000);
    expect(shown()).toHaveLength(page.length);
  }
  expect(raised).not.toHaveBeenCalled();
});
