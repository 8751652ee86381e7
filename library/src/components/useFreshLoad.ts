import { useRef } from 'react';
import { useFocus } from '../navigation';
import { FRESH } from '../services/contentPages';
import { useLoad } from './useLoad';
import { useReconnect } from './useReconnect';

/** Loads data again when the connection is back, and on a visit when it has failed or is no longer fresh. */
export function useFreshLoad<Content>(request: Parameters<typeof useLoad<Content>>[0]) {
  const requestedAt = useRef(0);
  const page = useLoad<Content>((show) => {
    requestedAt.current = Date.now();
    return request(show);
  });
  const { isLoading, hasFailed, load } = page;
  useFocus(() => {
    if (!isLoading && (hasFailed || Date.now() >= requestedAt.current + FRESH)) load();
  });
  useReconnect(load);
  return page;
}
