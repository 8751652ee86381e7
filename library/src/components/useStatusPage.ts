import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { errorNavigation } from '../services/errorNavigation';

/**
 * Opens the not-found or the maintenance page when a page's main request has failed with such a status. A page that has
 * content stays open: only its refresh has failed.
 */
export function useStatusPage(status: number | string | undefined, hasContent: boolean) {
  const navigation = useNavigation();
  useEffect(() => {
    if (status && !hasContent) errorNavigation(`${status}`, navigation);
  }, [status, hasContent, navigation]);
}
