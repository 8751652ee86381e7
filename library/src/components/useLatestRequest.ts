import { useRef } from 'react';
import { orElse } from '../platform/failures';

/**
 * Returns a function that awaits a request and returns its result, or undefined if the request has failed or another one
 * has begun meanwhile.
 */
export function useLatestRequest() {
  const lastRequestNumber = useRef(0);
  return async function latest<Answer>(answer: Promise<Answer>) {
    const requestNumber = ++lastRequestNumber.current;
    const value = await answer.catch(orElse(undefined));
    return requestNumber === lastRequestNumber.current ? value : undefined;
  };
}
