import { expect, test, vi } from 'vitest';
import { changeAppState } from '../appState.web';
import { customerData } from './customerData';
import { trackSessions } from './sessions';

test('a session ends when the shopper stays away for the timeout, but not when they return earlier or the app restarts', async () => {
  vi.useFakeTimers();
  const trackEvent = vi.spyOn(customerData, 'trackEvent');
  async function leaveFor(seconds: number) {
    changeAppState('background');
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    changeAppState('active');
    await vi.advanceTimersByTimeAsync(10_000);
  }
  await trackSessions(100);
  await vi.advanceTimersByTimeAsync(10_000);
  await leaveFor(99);
  expect(trackEvent.mock.calls).toEqual([['session_start']]);
  await leaveFor(100);
  expect(trackEvent.mock.calls.slice(1)).toEqual([['session_end', { duration: 119 }], ['session_start']]);

  await vi.advanceTimersByTimeAsync(150_000);
  await trackSessions(100); // The app has restarted itself.
  expect(trackEvent).toHaveBeenCalledTimes(3);
});
