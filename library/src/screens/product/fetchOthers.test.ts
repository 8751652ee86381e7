import { expect, test } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { MARKET_CONFIG } from '../../domain/markets';
import { addMarketConfig } from '../../state/app';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { fetchOthers } from './fetchOthers';

test('linked products and recommendations are loaded, except those whose request fails', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  const kinds = async () =>
    Object.entries(await fetchOthers(showcase.plain.sku)).flatMap(([kind, items]) =>
      items?.length ? kind : [],
    );
  expect(await kinds()).toEqual(expect.arrayContaining(['related', 'upsell', 'crosssell', 'recommended']));
  await sandbox.overrideResponse({ path: 'linked', status: 500, times: 1 });
  expect(await kinds()).toEqual(['recommended']);
  await sandbox.overrideResponse({ path: 'sendRecommendationRequest', status: 500, times: 1 });
  expect(await kinds()).not.toContain('recommended');
});
