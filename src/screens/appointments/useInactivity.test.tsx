import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { mount } from '../../../scripts/mount';
import { useInactivity } from './useInactivity';

const MINUTE = 60_000;

test('a booking by keyboard expires 20 minutes after its last step, not after its first one', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const expire = vi.fn();
  let shown = '';
  function Booking({ step }: { step: string }) {
    useInactivity(true, step, expire);
    useEffect(() => void (shown = step), [step]);
    return null;
  }
  const render = mount(<Booking step="type" />);
  for (const step of ['type', 'store', 'time']) {
    render(<Booking step={step} />);
    await vi.waitFor(() => expect(shown).toBe(step));
    vi.advanceTimersByTime(15 * MINUTE);
  }
  expect(expire).not.toHaveBeenCalled();
  vi.advanceTimersByTime(5 * MINUTE);
  expect(expire).toHaveBeenCalledOnce();
});
