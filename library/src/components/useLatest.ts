import { useRef } from 'react';
import { orElse } from '../platform/failures';

/**
 * Returns the result of the latest request only. It is undefined for a request that has failed or was
 * followed by another.
 */
export function useLatest() {
  const asked = useRef(0);
  return async function latest<Answer>(answer: Promise<Answer>) {
    const own = ++asked.current;
    const value = await answer.catch(orElse(undefined));
    return own === asked.current ? value : undefined;
  };
}
