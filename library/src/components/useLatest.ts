import { useRef } from 'react';

/** Waits for answers of which only the latest counts. One to an older question is nothing, like one that fails. */
export function useLatest() {
  const asked = useRef(0);
  return async function latest<Answer>(answer: Promise<Answer>) {
    const own = ++asked.current;
    const value = await answer.catch(() => undefined);
    return own === asked.current ? value : undefined;
  };
}
