import { useEffect, useState } from 'react';

/** Whether the component has been shown for this long. */
export function useIsShownFor(milliseconds: number) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, milliseconds, true);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isLong;
}
