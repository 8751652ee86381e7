import { ONBOARDING_DETAILS } from '../api/onboarding';
import { onboardingSlides } from '../domain/onboarding';
import { watchLatest } from '../state/engine';
import { fetchOnboardingData, onboardingDataLoaded } from '../state/onboarding';
import { load } from './load';

export const onboardingWatchers = {
  onboardingDetailsWatcher: watchLatest(
    fetchOnboardingData,
    load({ endpoint: ONBOARDING_DETAILS, read: onboardingSlides, success: onboardingDataLoaded }),
  ),
};
