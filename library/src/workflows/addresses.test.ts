import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { MARKET_CONFIG } from '../domain/markets';
import { getPlaces, selectAreaList } from '../state/addresses';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { getSelectedStore } from '../state/selection';
import { doLogout } from '../state/session';
import { store } from '../state/store';
import { addressWatchers } from './addresses';

startWorkflows([addressWatchers]);

test('the delivery areas are loaded although the shopper signs out meanwhile', async () => {
  connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  store.dispatch(getSelectedStore('are'));
  store.dispatch(selectAreaList({ countryCode: 'AE' }));
  store.dispatch(doLogout());
  await vi.waitFor(() => expect(getPlaces()).toBeDefined(), 5000);
});
