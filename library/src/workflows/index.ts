import { basketWatchers } from './basket';
import type { Watcher } from '../state/engine';
import { homeWatchers } from './home';
import { loginWatchers } from './login';
import { onboardingWatchers } from './onboarding';
import { reviewWatchers } from './reviews';
import { selectionWatchers } from './selection';

/** Every background workflow of the app. They run for as long as the store lives. */
export const watchers: Record<string, Watcher> = {
  ...basketWatchers,
  ...homeWatchers,
  ...loginWatchers,
  ...onboardingWatchers,
  ...reviewWatchers,
  ...selectionWatchers,
};
