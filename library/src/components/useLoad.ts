import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { Load } from './Loaded';
import { orElse } from '../platform/failures';

/**
 * Loads data that only this screen needs. `request` returns the data; undefined counts as a failure. If the data arrives in
 * parts, `request` calls `show` with each version, even after its promise has resolved. Once it has called `show`, it no
 * longer matters what it returns, or whether it fails.
 */
export function useLoad<Content>(
  request: (show: (content: Content) => void) => Promise<Content | undefined>,
): Load<Content> {
  const [attempt, load] = useReducer((times: number) => times + 1, 1);
  const [answered, setAnswered] = useState<{ attempt: number; content?: Content; hasFailed: boolean }>({
    attempt: 0,
    hasFailed: false,
  });
  const requestNow = useEffectEvent(request);
  useEffect(() => {
    let isCurrent = true;
    let isShown = false;
    const end = (content?: Content) => {
      if (!isCurrent) return;
      setAnswered((before) => ({
        attempt,
        content: content ?? before.content,
        hasFailed: content === undefined,
      }));
    };
    const show = (content: Content) => {
      isShown = true;
      end(content);
    };
    void requestNow(show)
      .catch(orElse(undefined))
      .then((content) => isShown || end(content));
    return () => {
      isCurrent = false;
    };
  }, [attempt]);
  return {
    content: answered.content,
    isLoading: answered.attempt !== attempt,
    hasFailed: answered.hasFailed,
    load,
  };
}
