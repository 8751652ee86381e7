import { RefreshControl as Native, type RefreshControlProps } from 'react-native';
import { tryAgain } from './secondTry';

/** For a scroll view's `refreshControl`. What failed gets a second try with the rest of the page. */
export function RefreshControl({ onRefresh, ...rest }: RefreshControlProps) {
  function refresh() {
    tryAgain();
    onRefresh?.();
  }
  return <Native {...rest} onRefresh={refresh} />;
}
