import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../sandbox/connect';
import { marketRecord } from '../../../sandbox/markets';
import { events } from '../events';
import { addMarketConfig } from '../state/app';
import { startWorkflows } from '../state/engine';
import { initPostpayConfig, initTabbyConfig, SecureCheckoutReducer } from '../state/payments/payLater';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { payLaterWatchers } from './payLater';

startWorkflows([payLaterWatchers]);

test('when the settings of the pay-later providers cannot be reloaded, the old ones stay and no error page opens', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const notFound = vi.fn();
  events.on('PagenotFound', notFound);
  const settings = {
    tabbyConfig: { merchant_code: 'mirel_are' },
    postpayConfig: { in_context: true, merchant_id: 'sandbox-postpay' },
  };
  store.dispatch(initTabbyConfig());
  store.dispatch(initPostpayConfig());
  await vi.waitFor(() => expect(SecureCheckoutReducer()).toEqual(settings));

  await sandbox.overrideResponse({ path: 'config$', status: 404 });
  store.dispatch(initTabbyConfig());
  store.dispatch(initPostpayConfig());
  await vi.waitFor(async () => expect(await sandbox.received('config')).toHaveLength(4));
  await new Promise((resolve) => setTimeout(resolve));
  expect([SecureCheckoutReducer(), notFound.mock.calls]).toEqual([settings, []]);
});
