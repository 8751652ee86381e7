import { useEffect, useReducer, useState } from 'react';
import { createLookup, type Findings } from '../../services/search';
import { useAppSelector } from '../../state/hooks';
import { getTrendingSearches } from '../../state/home';

/** What the search suggests for a text. The findings of the text before stay until newer ones come. */
export function useSuggestions(text: string) {
  const [lookup] = useState(createLookup);
  const [answered, setAnswered] = useState<{ text: string; time: number; findings?: Findings }>();
  const [time, again] = useReducer((times: number) => times + 1, 1);
  const trending = useAppSelector(getTrendingSearches);

  useEffect(() => {
    lookup.find(text).then(
      (findings) => findings && setAnswered({ text, time, findings }),
      () => setAnswered({ text, time }),
    );
  }, [lookup, text, time]);

  const isLoading = answered?.text !== text || answered.time !== time;
  const { suggestions = [], products = [] } = (text && answered?.findings) || {};
  return {
    suggestions: text ? suggestions : trending,
    products,
    isLoading,
    hasFailed: !isLoading && !answered.findings,
    /** Looks up everything anew. */
    load() {
      lookup.forget();
      again();
    },
  };
}
