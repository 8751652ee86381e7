import { startWorkflows } from '../state/engine';
import { basketWatchers } from './basket';
import { homeWatchers } from './home';
import { loginWatchers } from './login';
import { onboardingWatchers } from './onboarding';
import { reviewWatchers } from './reviews';
import { selectionWatchers } from './selection';

/** Starts every background workflow of the app. They run for as long as the store lives. */
export const startAllWorkflows = () =>
  startWorkflows(
    basketWatchers,
    homeWatchers,
    loginWatchers,
    onboardingWatchers,
    reviewWatchers,
    selectionWatchers,
  );
