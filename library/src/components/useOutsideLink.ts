import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { onAppLeft } from '../platform/appState';

/** If a link from outside has opened the calling page, leaving the app returns the tab to its first page. */
export function useOutsideLink(isExternalDeepLink = false) {
  const navigation = useNavigation();
  useEffect(
    () => (isExternalDeepLink ? onAppLeft(() => navigation.popToTop()) : undefined),
    [isExternalDeepLink, navigation],
  );
}
