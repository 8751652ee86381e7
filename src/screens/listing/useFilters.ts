import { useSelection } from 'brisalde/components/listing/useSelection';
import { NOTHING } from 'brisalde/domain/listing/facets';
import { useNavigation, useParams } from 'brisalde/navigation';
import { useAppSelector } from 'brisalde/state/hooks';
import { getListing } from 'brisalde/state/listing';
import { useEffect } from 'react';

/** The open list that a filter page narrows. Without it, as after a reload in a browser, the page leads back. */
export function useFilters() {
  const navigation = useNavigation();
  const { id = '' } = useParams<'PLPFilter'>();
  const listing = useAppSelector(getListing(id));
  const isGone = !listing;
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [isGone, navigation]);

  const { facets = [], sorts = [], total = 0, selection = NOTHING, wanted = selection } = listing ?? {};
  const { about, isLoading = false, failed } = listing ?? {};
  return {
    id,
    source: listing?.source,
    about,
    facets,
    sorts,
    total,
    /** It shows at once; a request that fails takes it back. */
    chosen: wanted,
    /** One order always holds: the first, unless the shopper has chosen another. */
    sort: sorts.find(({ key }) => key === wanted.sort) ?? sorts[0],
    isLoading,
    hasFailed: Boolean(failed && !failed.isLoadingMore),
    ...useSelection(id),
  };
}
