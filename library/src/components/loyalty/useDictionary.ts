import { useEffect } from 'react';
import type { DictionaryName } from '../../domain/loyalty/dictionaries';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getDictionary, OrviFetchDictionaryAction } from '../../state/loyalty/programme';

/** The items of one of the loyalty programme's dictionaries, which is requested if it is not there yet. */
export function useDictionary(name: DictionaryName) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(OrviFetchDictionaryAction(name)), [dispatch, name]);
  return useAppSelector(getDictionary(name));
}
