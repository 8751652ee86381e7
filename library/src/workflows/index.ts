import { startWorkflows } from '../state/engine';
import { homeWatchers } from './home';

/** Starts what the first page needs. */
export const startFirstWorkflows = () => startWorkflows([homeWatchers]);

let others: Promise<void> | undefined;

/** Starts the background workflows of all other pages, whose code comes once the first page stands. */
export const startOtherWorkflows = () =>
  (others ??= import('./others').then(
    ({ otherWatchers }) => startWorkflows(otherWatchers, 'others', true),
    (failure) => {
      others = undefined;
      throw failure;
    },
  ));
