import { useRef, useState } from 'react';
import { showFailure } from '../services/showFailure';

/** Runs one action of the shopper at a time, and shows why it has failed: in a toast, unless `show` is given. */
export function useAction(show?: (message: string) => void) {
  const [isRunning, setRunning] = useState(false);
  const isBusy = useRef(false);

  async function run(action: () => Promise<unknown>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await action();
    } catch (failure) {
      showFailure(failure, show);
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }

  return { isRunning, run };
}
