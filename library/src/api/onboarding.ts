import { gateway } from './gateway';

export const ONBOARDING_DETAILS = () => gateway`rest/V1/getonboarding`;
