import { useEffect, useRef, useState } from 'react';
import type { Endpoint } from '../../api/call';
import { statusOf } from '../../api/call';
import type { CmsPage } from '../../domain/content/blocks';
import type { PersonalisedPage } from '../../domain/content/personalisation';
import { useFocus } from '../../navigation';
import { onReconnect } from '../../platform/retry';
import { FRESH, loadContentPage } from '../../services/contentPages';
import type { Load } from '../Loaded';
import { useLoad } from '../useLoad';
import { useStatusPage } from '../useStatusPage';

interface Options {
  kind: PersonalisedPage;
  /** Undefined until the settings of the market have loaded, or when it has no such page. */
  endpoint: Endpoint | undefined;
  /** Called with each answer before its campaigns are filled. */
  prepare?: (page: CmsPage) => void;
}

/**
 * The content page of one screen. It is loaded again when the connection is back, and on a visit when it has failed or
 * is no longer fresh.
 */
export function useContentPage({ kind, endpoint, prepare }: Options): Load<CmsPage> {
  const requestedAt = useRef(0);
  const [status, setStatus] = useState<number>();
  useStatusPage(status);
  const page = useLoad<CmsPage>(async (show) => {
    if (!endpoint) return undefined;
    requestedAt.current = Date.now();
    try {
      await loadContentPage(endpoint, kind, show, prepare);
      setStatus(undefined);
    } catch (failure) {
      setStatus(statusOf(failure));
    }
    return undefined;
  });
  const { isLoading, hasFailed, load } = page;
  useFocus(() => {
    if (!isLoading && (hasFailed || Date.now() >= requestedAt.current + FRESH)) load();
  });
  useEffect(() => onReconnect(load), [load]);
  const hasEndpoint = !!endpoint;
  useEffect(() => {
    if (hasEndpoint && !requestedAt.current) load();
  }, [hasEndpoint, load]);
  return page;
}
