import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { errorNavigation } from '../services/errorNavigation';

/** Opens the not-found or the maintenance page if the status of a page's failed main request calls for it. */
export function useStatusPage(status: number | string | undefined) {
  const navigation = useNavigation();
  useEffect(() => {
    if (status) errorNavigation(`${status}`, navigation);
  }, [status, navigation]);
}
