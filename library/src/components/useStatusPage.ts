import { useEffect } from 'react';
import { isMaintenanceStatus } from '../api/call';
import { useNavigation } from '../navigation';
import { requestShopStatus } from '../services/app/shopStatus';
import { errorNavigation } from '../services/errorNavigation';

/**
 * Opens the not-found or the maintenance page when a page's main request has failed with such a status. A page that has
 * content stays open: only its refresh has failed. Any page stays open if a single service is out of order, but not the shop.
 */
export function useStatusPage(status: number | string | undefined, hasContent: boolean) {
  const navigation = useNavigation();
  useEffect(() => {
    if (!status || hasContent) return;
    const open = () => errorNavigation(`${status}`, navigation);
    if (!isMaintenanceStatus(Number(status))) return open();
    let isAwaited = true;
    void requestShopStatus().then((shop) => {
      if (isAwaited && shop === 'closed') open();
    });
    return () => {
      isAwaited = false;
    };
  }, [status, hasContent, navigation]);
}
