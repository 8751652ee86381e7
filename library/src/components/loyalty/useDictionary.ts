import { useEffect } from 'react';
import type { DictionaryName } from '../../domain/loyalty/dictionaries';
import { fetchDictionary } from '../../services/loyalty/dictionaries';
import { useAppSelector } from '../../state/hooks';
import { getDictionary } from '../../state/loyalty/programme';

/** The items of a dictionary of the loyalty programme. The dictionary is requested if it hasn't loaded yet. */
export function useDictionary(name: DictionaryName) {
  useEffect(() => fetchDictionary(name), [name]);
  return useAppSelector(getDictionary(name));
}
