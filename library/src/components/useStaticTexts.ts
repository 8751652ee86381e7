import { useFocusEffect } from '../navigation';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { fetchStaticTexts, getStaticTexts } from '../state/staticTexts';

/** The shop's static texts. They are requested when the page gains focus, until they have loaded. */
export function useStaticTexts() {
  const dispatch = useAppDispatch();
  useFocusEffect(() => {
    if (!getStaticTexts()) dispatch(fetchStaticTexts());
  });
  return useAppSelector(getStaticTexts);
}
