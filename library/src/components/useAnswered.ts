import { startTransition, useEffect, useState } from 'react';

/** No press has opened the first page: it is rendered with its content. */
let isStarting = true;

/**
 * Turns true after the first rendering, which thus answers the press that has opened a page; the page's content then renders
 * without blocking it. A deferred value would have to wait for all other transitions.
 */
export function useAnswered() {
  const [isAnswered, setAnswered] = useState(isStarting);
  useEffect(() => {
    isStarting = false;
    startTransition(() => setAnswered(true));
  }, []);
  return isAnswered;
}
