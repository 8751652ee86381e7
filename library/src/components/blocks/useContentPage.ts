import { useEffect, useRef, useState } from 'react';
import type { Endpoint } from '../../api/call';
import { statusOf } from '../../api/call';
import type { CmsPage } from '../../domain/content/blocks';
import type { PersonalisedPage } from '../../domain/content/personalisation';
import { loadContentPage } from '../../services/contentPages';
import type { Load } from '../Loaded';
import { useFreshLoad } from '../useFreshLoad';
import { useStatusPage } from '../useStatusPage';

interface Options {
  kind: PersonalisedPage;
  /** Undefined until the settings of the market have loaded, and for a market without such a page. */
  endpoint: Endpoint | undefined;
  /** Called with each response, before the campaigns on the page are requested. */
  prepare?: (page: CmsPage) => void;
}

/**
 * The content page of one screen. It is loaded again when the phone is online again, and on a visit if the last request
 * has failed or is older than `RELOAD_AFTER`.
 */
export function useContentPage({ kind, endpoint, prepare }: Options): Load<CmsPage> {
  const isRequested = useRef(false);
  const [status, setStatus] = useState<number>();
  const page = useFreshLoad<CmsPage>(async (show) => {
    if (!endpoint) return undefined;
    isRequested.current = true;
    try {
      await loadContentPage(endpoint, kind, show, prepare);
      setStatus(undefined);
    } catch (failure) {
      setStatus(statusOf(failure));
    }
    return undefined;
  });
  useStatusPage(status, !!page.content);
  const { load } = page;
  const hasEndpoint = !!endpoint;
  useEffect(() => {
    if (hasEndpoint && !isRequested.current) load();
  }, [hasEndpoint, load]);
  return page;
}
