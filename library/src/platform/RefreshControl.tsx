import { RefreshControl as Native, type RefreshControlProps } from 'react-native';
import { tryAgain } from './secondTry';

/** The `refreshControl` of a scroll view. A refresh also retries everything that has failed. */
export function RefreshControl({ onRefresh, ...rest }: RefreshControlProps) {
  function refresh() {
    tryAgain();
    onRefresh?.();
  }
  return <Native {...rest} onRefresh={refresh} />;
}
