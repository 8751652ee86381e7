import { createAction, createReducer } from '@reduxjs/toolkit';
import type { OnboardingSlide } from '../domain/onboarding';
import { putInto } from './putInto';

export interface OnboardingState {
  data: (OnboardingSlide | null)[];
}

export const fetchOnboardingData = createAction('FETCH_ONBOARDING_DETAILS');
export const onboardingDataLoaded = createAction<OnboardingState['data']>('FETCH_ONBOARDING_DETAILS_SUCCESS');

const initial: OnboardingState = { data: [] };

export const OnboardingReducer = createReducer(initial, (slice) =>
  slice.addCase(onboardingDataLoaded, putInto<OnboardingState>()('data')),
);
