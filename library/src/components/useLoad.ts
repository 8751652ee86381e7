import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { Load } from './Loaded';

/** Loads data that only this screen needs. A result of undefined counts as a failure. */
export function useLoad<Content>(ask: () => Promise<Content | undefined>): Load<Content> {
  const [time, load] = useReducer((times: number) => times + 1, 1);
  const [answered, setAnswered] = useState<{ time: number; content?: Content; hasFailed: boolean }>({
    time: 0,
    hasFailed: false,
  });
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    let isAwaited = true;
    void askNow()
      .catch(() => undefined)
      .then((content) => {
        if (!isAwaited) return;
        setAnswered((before) => ({
          time,
          content: content ?? before.content,
          hasFailed: content === undefined,
        }));
      });
    return () => {
      isAwaited = false;
    };
  }, [time]);
  return {
    content: answered.content,
    isLoading: answered.time !== time,
    hasFailed: answered.hasFailed,
    load,
  };
}
