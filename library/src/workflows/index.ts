import { report } from '../platform/failures';
import { onRetry } from '../platform/retry';
import { startWorkflows } from '../state/engine';
import { homeWatchers } from './home';

/** Starts what the first page needs. */
export const startFirstWorkflows = () => startWorkflows([homeWatchers]);

let others: Promise<void> | undefined;

/**
 * Starts the workflows of all other pages, whose code is loaded after the first page is shown. Actions that are dispatched
 * earlier wait for these workflows, so a failed download is tried again.
 */
export const startOtherWorkflows = (): Promise<void> =>
  (others ??= import('./others').then(
    ({ otherWatchers }) => startWorkflows(otherWatchers, 'others', true),
    (failure) => {
      others = undefined;
      onRetry(() => void startOtherWorkflows().catch(report));
      throw failure;
    },
  ));
