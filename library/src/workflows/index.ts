import type { Watcher } from './engine';
import { homeWatchers } from './home';
import { reviewWatchers } from './reviews';

/** Every background workflow of the app. They run for as long as the store lives. */
export const watchers: Record<string, Watcher> = {
  ...homeWatchers,
  ...reviewWatchers,
};
