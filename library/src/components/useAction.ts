import { useRef, useState } from 'react';
import { shownToast, type Toast } from '../platform/toast';
import { showFailure } from '../services/showFailure';
import { sessionSignal } from '../state/session';

/**
 * Runs an action of the shopper, unless another one is still running. If the action fails, `show` is called with the reason.
 * By default a toast shows the reason, and the next action hides that toast. Nothing is shown if the session has ended
 * meanwhile: another shopper may have signed in.
 */
export function useAction(show?: (message: string) => void) {
  const [isRunning, setRunning] = useState(false);
  const isBusy = useRef(false);
  const shownFailure = useRef<Toast>(undefined);

  async function run(action: () => Promise<unknown>) {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    if (shownFailure.current && shownFailure.current === shownToast.get()) shownToast.set(undefined);
    const session = sessionSignal();
    try {
      await action();
    } catch (failure) {
      if (session.aborted) return;
      showFailure(failure, show);
      shownFailure.current = show ? undefined : shownToast.get();
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }

  return { isRunning, run };
}
