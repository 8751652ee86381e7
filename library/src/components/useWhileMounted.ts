import { useEffect, useRef } from 'react';

/**
 * Returns a function that wraps a promise in one that settles only while the component is mounted. So the code after `await`
 * doesn't run for a form that the shopper has closed.
 */
export function useWhileMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return <Outcome>(promise: Promise<Outcome>) =>
    new Promise<Outcome>((resolve, reject) => {
      promise.then(
        (outcome) => isMounted.current && resolve(outcome),
        (failure: unknown) => isMounted.current && reject(failure),
      );
    });
}
