import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { onAppLeft } from '../platform/appState';

/** Returns to the first page of the tab when the app is left, if a link from outside has opened the calling page. */
export function useOutsideLink(isExternalDeepLink = false) {
  const navigation = useNavigation();
  useEffect(
    () => (isExternalDeepLink ? onAppLeft(() => navigation.popToTop()) : undefined),
    [isExternalDeepLink, navigation],
  );
}
