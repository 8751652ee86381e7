import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { errorNavigation } from '../services/errorNavigation';

/** Opens the not-found or the maintenance page when a page's main request has failed with such a status. */
export function useStatusPage(status: number | string | undefined) {
  const navigation = useNavigation();
  useEffect(() => {
    if (status) errorNavigation(`${status}`, navigation);
  }, [status, navigation]);
}
