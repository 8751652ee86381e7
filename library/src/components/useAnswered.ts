import { startTransition, useEffect, useState } from 'react';

/**
 * Turns true after the first rendering, which thus answers the press that has opened a page; the page's content then renders
 * without blocking it. A deferred value would have to wait for all other transitions.
 */
export function useAnswered() {
  const [isAnswered, setAnswered] = useState(false);
  useEffect(() => startTransition(() => setAnswered(true)), []);
  return isAnswered;
}
