import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { addBvConfig, hasListRatings } from '../../state/app';
import { startWorkflows } from '../../state/engine';
import { store } from '../../state/store';
import { reviewWatchers } from '../../workflows/reviews';
import { requestReviewSettings } from './settings';

test('the review settings are requested until they have loaded', async () => {
  const sandbox = connectSandbox();
  startWorkflows([reviewWatchers]);
  store.dispatch(addBvConfig({ is_bazaarvoice_enabled: 1 }));
  await sandbox.overrideResponse({ path: 'bv/configs', status: 500, times: 1 });
  await vi.waitFor(() => {
    requestReviewSettings();
    expect(hasListRatings()).toBe(true);
  });
  requestReviewSettings();
  expect(await sandbox.received('bv/configs')).toMatchObject([{ status: 500 }, { status: 200 }]);
});
