import { startTransition, useEffect, useState } from 'react';

/** True until the app's first page is rendered. No press has opened it, so it is rendered with its content at once. */
let isStarting = true;

/**
 * Turns true after the first render of a page. Until then the page leaves out its content, so that it appears immediately
 * after the press that opens it. The content is then rendered in a transition, which doesn't block the page.
 * `useDeferredValue` would have to wait for all other transitions.
 */
export function useHasRendered() {
  const [hasRendered, setHasRendered] = useState(isStarting);
  useEffect(() => {
    isStarting = false;
    startTransition(() => setHasRendered(true));
  }, []);
  return hasRendered;
}
