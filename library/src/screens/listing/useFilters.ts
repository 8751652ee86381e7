import { useSelection } from '../../components/listing/useSelection';
import { NOTHING } from '../../domain/listing/facets';
import { useNavigation, useParams } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getListing } from '../../state/listing';
import { useEffect } from 'react';

/** The open list of a filter page. The page closes when there is none, as after a reload in a browser. */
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
    /** The selection of the running request. It is reverted when the request fails. */
    chosen: wanted,
    /** The first option unless another is selected. */
    sort: sorts.find(({ key }) => key === wanted.sort) ?? sorts[0],
    isLoading,
    hasFailed: Boolean(failed && !failed.isLoadingMore),
    ...useSelection(id),
  };
}
