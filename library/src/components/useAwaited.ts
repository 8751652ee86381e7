import { useEffect, useState } from 'react';

/** Milliseconds that a page waits for a part that may not come. */
const PATIENCE = 500;

/** Whether something is there, or has been awaited for long enough to go on without it. */
export function useAwaited(isThere = false) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (isThere) return;
    const timer = setTimeout(setLong, PATIENCE, true);
    return () => clearTimeout(timer);
  }, [isThere]);
  return isThere || isLong;
}
