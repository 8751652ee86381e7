import { expect, test, vi } from 'vitest';
import { mount } from '../../../../scripts/mount';
import { onReconnect } from '../../platform/retry';
import { FailureNotice } from './FailureNotice';

vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../../platform/retry');

test('when the phone is online again, older content is reloaded, but a filter that has failed is not applied', async () => {
  const [reload, filter] = [vi.fn(), vi.fn()];
  mount(
    <>
      <FailureNotice load={reload} />
      <FailureNotice isChoice load={filter} />
    </>,
  );
  await vi.waitFor(() => expect(onReconnect).toHaveBeenCalledTimes(2));
  for (const [tell] of vi.mocked(onReconnect).mock.calls) tell();
  expect(reload).toHaveBeenCalledOnce();
  expect(filter).not.toHaveBeenCalled();
});
