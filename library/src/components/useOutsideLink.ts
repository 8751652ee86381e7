import { useEffect } from 'react';
import { useNavigation, useParams } from '../navigation';
import { onAppLeft } from '../platform/appState';

/** A page that a link from outside the app has opened gives way to the first page of its tab when the app is left. */
export function useOutsideLink() {
  const navigation = useNavigation();
  const { isExternalDeepLink } = useParams<{ isExternalDeepLink: boolean }>();
  useEffect(
    () => (isExternalDeepLink ? onAppLeft(() => navigation.popToTop()) : undefined),
    [isExternalDeepLink, navigation],
  );
}
