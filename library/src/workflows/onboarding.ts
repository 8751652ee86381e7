import { ONBOARDING_DETAILS } from '../api/onboarding';
import { onboardingSlides } from '../domain/onboarding';
import { latest } from '../state/engine';
import { fetchOnboardingData, onboardingDataLoaded } from '../state/onboarding';
import { load } from './load';

export const onboardingWatchers = {
  onboardingDetailsWatcher: latest(
    fetchOnboardingData,
    load({ endpoint: ONBOARDING_DETAILS, read: onboardingSlides, success: onboardingDataLoaded }),
  ),
};
