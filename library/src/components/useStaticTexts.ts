import { useFocus } from '../navigation';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { fetchStaticTexts, getStaticTexts } from '../state/staticTexts';

/** The texts that the shop's editors write. The page requests them each time it is opened, until they are there. */
export function useStaticTexts() {
  const dispatch = useAppDispatch();
  useFocus(() => {
    if (!getStaticTexts()) dispatch(fetchStaticTexts());
  });
  return useAppSelector(getStaticTexts);
}
