import { report } from '../platform/failures';
import { onRetry } from '../platform/retry';
import { startWorkflows } from '../state/engine';
import { homeWatchers } from './home';

/** Starts what the first page needs. */
export const startFirstWorkflows = () => startWorkflows([homeWatchers]);

let others: Promise<void> | undefined;

/**
 * Starts the background workflows of all other pages, whose code comes once the first page stands. What the shopper
 * does meanwhile waits for them, so that they are asked for again when they fail to come.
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
