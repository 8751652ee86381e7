import { expect, test } from 'vitest';
import { DiscoverReducer, DiscoverSuccess, GetDiscoverData, type HomeState } from './home';

const campaign = { type: 'promo_block', field_promo_block_seo_title: [{ value: 'RECOMMENDATIONS' }] };
const filled = { ...campaign, dyCarousalData: { title: '', items: [{ sku: '1', title: 'One' }] } };
const heading = { type: 'block', value: 'New' };

const after = (home: HomeState, ...lists: HomeState['discoverdata'][]) =>
  lists.reduce((state, list) => DiscoverReducer(state, DiscoverSuccess(list)), home);
const asked = (home?: HomeState) => DiscoverReducer(home, GetDiscoverData({ locale: 'en' }));

test('a page remembers that an earlier one held recommendations, late ones of its own aside', () => {
  const first = after(asked(), [campaign], [filled], [filled, heading]);
  expect(first.isDyRecomAvalable).toBe(false);
  const second = after(asked(first), [campaign]);
  expect(second.isDyRecomAvalable).toBe(true);
  expect(after(asked(second), [heading]).isDyRecomAvalable).toBe(true);
});

test('the same page again changes nothing that is drawn', () => {
  const shown = after(asked(), [filled]);
  const again = after(asked(shown), structuredClone([filled]));
  expect(again).toEqual(shown);
  expect(again.discoverdata).toBe(shown.discoverdata);
});
