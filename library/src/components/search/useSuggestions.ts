import { useEffect, useReducer, useState } from 'react';
import { canShareSuggestions } from '../../domain/search/suggestions';
import { createLookup, type Findings } from '../../services/search';
import { useAppSelector } from '../../state/hooks';
import { getTrendingSearches } from '../../state/home';

/** The suggestions for a text. Until they have loaded, those of the previous text stay if one text begins with the other. */
export function useSuggestions(text: string) {
  const [lookup] = useState(createLookup);
  const [answered, setAnswered] = useState<{ text: string; attempt: number; findings?: Findings }>();
  const [attempt, again] = useReducer((times: number) => times + 1, 1);
  const trending = useAppSelector(getTrendingSearches);

  useEffect(() => {
    lookup.find(text).then(
      (findings) => findings && setAnswered({ text, attempt, findings }),
      () => setAnswered({ text, attempt }),
    );
  }, [lookup, text, attempt]);

  const isLoading = answered?.text !== text || answered.attempt !== attempt;
  const findings = answered && canShareSuggestions(text, answered.text) ? answered.findings : undefined;
  const { suggestions = [], products = [] } = findings ?? {};
  return {
    suggestions: text ? suggestions : trending,
    products,
    isLoading,
    hasFailed: !isLoading && !answered.findings,
    /** Requests the suggestions again, without the cache. */
    load() {
      lookup.forget();
      again();
    },
  };
}
