import { useRef } from 'react';
import { useFocusEffect } from '../navigation';
import { RELOAD_AFTER } from '../services/contentPages';
import { useLoad } from './useLoad';
import { useReconnect } from './useReconnect';

/**
 * Loads data like `useLoad`. Loads it again when the phone is online again, and on a visit to the page if the last request
 * has failed or is older than `RELOAD_AFTER`.
 */
export function useFreshLoad<Content>(request: Parameters<typeof useLoad<Content>>[0]) {
  const requestedAt = useRef(0);
  const page = useLoad<Content>((show) => {
    requestedAt.current = Date.now();
    return request(show);
  });
  const { isLoading, hasFailed, load } = page;
  useFocusEffect(() => {
    if (!isLoading && (hasFailed || Date.now() >= requestedAt.current + RELOAD_AFTER)) load();
  });
  useReconnect(load);
  return page;
}
