import { useEffect } from 'react';
import { useNavigation } from '../navigation';
import { onAppLeft } from '../platform/appState';

/**
 * If a link from outside has opened the calling page, leaving the app closes it. The pages below stay: one of them may be a
 * form that the shopper was filling in.
 */
export function useOutsideLink(isExternalDeepLink = false) {
  const navigation = useNavigation();
  useEffect(
    () => (isExternalDeepLink ? onAppLeft(() => navigation.goBack()) : undefined),
    [isExternalDeepLink, navigation],
  );
}
