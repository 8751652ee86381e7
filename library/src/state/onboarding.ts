import { createAction } from '@reduxjs/toolkit';
import type { OnboardingSlide } from '../domain/onboarding';
import { putInto } from './putInto';
import { addSlice } from './store';

interface OnboardingState {
  data: (OnboardingSlide | null)[];
}

export const fetchOnboardingData = createAction('FETCH_ONBOARDING_DETAILS');
export const onboardingDataLoaded = createAction<OnboardingState['data']>('FETCH_ONBOARDING_DETAILS_SUCCESS');

const initial: OnboardingState = { data: [] };

export const OnboardingReducer = addSlice('OnboardingReducer', initial, (cases) =>
  cases.addCase(onboardingDataLoaded, putInto<OnboardingState>()('data')),
);

export const getOnboardingSlides = OnboardingReducer((onboarding) => onboarding.data);
