import { useRef, useState } from 'react';
import { showFailure } from '../services/showFailure';
import { sessionSignal } from '../state/session';

/**
 * Runs one action of the shopper at a time, and shows them why it has failed, not whoever has signed in since: in a toast,
 * unless `show` is given.
 */
export function useAction(show?: (message: string) => void) {
  const [isRunning, setRunning] = useState(false);
  const isBusy = useRef(false);

  async function run(action: () => Promise<unknown>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    const session = sessionSignal();
    try {
      await action();
    } catch (failure) {
      if (!session.aborted) showFailure(failure, show);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }

  return { isRunning, run };
}
