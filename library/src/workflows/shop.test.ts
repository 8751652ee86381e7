import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { getSelectedStore } from '../state/selection';
import { doLogout } from '../state/session';
import { GetCategoryAllData, getCategoryTree } from '../state/shop';
import { store } from '../state/store';
import { shopWatchers } from './shop';

startWorkflows([shopWatchers]);

test('the categories for an open department are loaded although the session ends meanwhile', async () => {
  connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  store.dispatch(GetCategoryAllData('en'));
  store.dispatch(doLogout());
  await vi.waitFor(() => expect(getCategoryTree()).not.toEqual([]), 5000);
});
