import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { events } from '../../events';
import { addBvConfig } from '../../state/app';
import { store } from '../../state/store';
import { startFirstWorkflows, startOtherWorkflows } from '../../workflows';
import { startLoads } from './startLoads';

test('requests at the start of the app open no error page when they fail with the status 404', async () => {
  const sandbox = connectSandbox();
  await sandbox.overrideResponse({ path: '/gateway/', status: 404 });
  const opened = vi.fn();
  events.on('PagenotFound', opened);
  startFirstWorkflows();
  await startOtherWorkflows();
  store.dispatch(addBvConfig({ is_bazaarvoice_enabled: 1 }));
  for (const load of Object.values(startLoads)) await load();
  for (const path of ['postpay/config', 'bv/configs']) {
    await vi.waitFor(async () => expect(await sandbox.received(path)).toMatchObject([{ status: 404 }]));
  }
  expect(opened).not.toHaveBeenCalled();
});
