import { beforeEach, expect, test } from 'vitest';
import { cmsBlock } from '../domain/content/blocks';
import { ClearDiscoverData, DiscoverReducer, DiscoverSuccess, GetDiscoverData } from './home';
import { restored, store } from './store';

const campaign = cmsBlock({
  type: 'promo_block',
  field_promo_block_seo_title: [{ value: 'RECOMMENDATIONS' }],
});
const filled = cmsBlock({
  ...campaign,
  dyCarousalData: { title: '', items: [{ sku: '1', title: 'One', final_price: 5 }] },
});
const heading = cmsBlock({ type: 'block', value: 'New' });

/** The home page after a load that was answered with these lists, one after the other. */
function loaded(...lists: Parameters<typeof DiscoverSuccess>[0][]) {
  store.dispatch(GetDiscoverData({ locale: 'en' }));
  for (const list of lists) store.dispatch(DiscoverSuccess(list));
  return DiscoverReducer();
}

beforeEach(() => {
  store.dispatch(ClearDiscoverData());
  store.dispatch(restored({ DiscoverReducer: { isDyRecomAvalable: false } }));
});

test('`isDyRecomAvalable` becomes true when a new load replaces recommendations, not when they arrive late', () => {
  expect(loaded([campaign], [filled], [filled, heading]).isDyRecomAvalable).toBe(false);
  expect(loaded([campaign]).isDyRecomAvalable).toBe(true);
  expect(loaded([heading]).isDyRecomAvalable).toBe(true);
});

test('loading an unchanged home page again keeps its blocks, so that nothing is drawn again', () => {
  const { discoverdata } = loaded([filled]);
  expect(loaded(structuredClone([filled])).discoverdata).toBe(discoverdata);
});
