import { ONBOARDING_DETAILS } from '../api/onboarding';
import { request } from '../api/request';
import { fetchOnboardingData, onboardingDataLoaded, type OnboardingState } from '../state/onboarding';
import { latest } from '../state/engine';

export const onboardingWatchers = {
  onboardingDetailsWatcher: latest(fetchOnboardingData, async (_, { wait, dispatch }) => {
    try {
      const { response } = await wait(request<OnboardingState['data']>(ONBOARDING_DETAILS(), 'GET'));
      dispatch(onboardingDataLoaded(response.data));
    } catch {
      // The app has slides of its own.
    }
  }),
};
