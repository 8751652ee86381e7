import { RefreshControl as Native, type RefreshControlProps } from 'react-native';
import { retryFailed } from './retry';

/** The `refreshControl` of a scroll view. A refresh also retries everything that has failed. */
export function RefreshControl({ onRefresh, ...rest }: RefreshControlProps) {
  function refresh() {
    retryFailed();
    onRefresh?.();
  }
  return <Native {...rest} onRefresh={refresh} />;
}
