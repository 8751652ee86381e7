import { useFocusEffect } from '../../navigation';
import { requestReviewSettings } from '../../services/reviews/settings';
import { useAppSelector } from '../../state/hooks';
import type { RootState } from '../../state/store';

/** Reads a setting of the review service. Settings that have failed to load are requested again on each visit. */
export function useReviewSetting<Value>(select: (root: RootState) => Value) {
  useFocusEffect(requestReviewSettings);
  return useAppSelector(select);
}
