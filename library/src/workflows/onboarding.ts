import { ONBOARDING_DETAILS } from '../api/onboarding';
import { onboardingSlides } from '../domain/onboarding';
import { latest } from '../state/engine';
import { fetchOnboardingData, onboardingDataLoaded } from '../state/onboarding';
import { ask } from './ask';

export const onboardingWatchers = {
  onboardingDetailsWatcher: latest(
    fetchOnboardingData,
    ask({ at: ONBOARDING_DETAILS, read: onboardingSlides, stored: onboardingDataLoaded }),
  ),
};
