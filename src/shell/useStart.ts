import { report } from 'brisalde/platform/failures';
import type { FirstScreen } from 'brisalde/services/app/firstScreen';
import { useEffect, useState } from 'react';

const START_TIME_OUT = 10_000;

/** The first screen, or whether the start has failed. A late start still opens the app. */
export function useStart(started: Promise<FirstScreen>) {
  const [first, setFirst] = useState<FirstScreen>();
  const [isStuck, setStuck] = useState(false);
  useEffect(() => {
    const giveUp = () => setStuck(true);
    const timer = setTimeout(giveUp, START_TIME_OUT);
    started
      // Not in a transition: React would render it in slices, and anew when the store changes meanwhile.
      .then(setFirst)
      .catch((failure) => {
        report(failure);
        giveUp();
      })
      .finally(() => clearTimeout(timer));
    return () => clearTimeout(timer);
  }, [started]);
  return { first, hasFailed: isStuck && !first };
}
