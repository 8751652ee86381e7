import { useSelection } from '../../components/listing/useSelection';
import { EMPTY_SELECTION } from '../../domain/listing/facets';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { getListing } from '../../state/listing';
import { useEffect } from 'react';

/** The list to which a filter page belongs. The page closes if there is none, for example after a restart with a new release. */
export function useFilters() {
  const navigation = useNavigation();
  const { id = '' } = useParams<'PLPFilter'>();
  const listing = useAppSelector(getListing(id));
  const isGone = !listing;
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [isGone, navigation]);

  const {
    facets = [],
    sorts = [],
    total = 0,
    selection = EMPTY_SELECTION,
    wanted = selection,
  } = listing ?? {};
  const { source, about, isLoading = false, failed } = listing ?? {};
  const isFromListingService = source && 'url' in source;
  /**
   * The sort order until the shopper selects another. The listing service lists it first, the search index anywhere among
   * the others.
   */
  const defaultSort = isFromListingService ? sorts[0] : sorts.find(({ label }) => label === t('relevance'));
  return {
    id,
    source,
    about,
    facets,
    sorts,
    total,
    /** The selection, with the change that is being requested. If the request fails, the change is reverted. */
    chosen: wanted,
    sort: sorts.find(({ key }) => key === wanted.sort) ?? defaultSort,
    isLoading,
    hasFailed: Boolean(failed && !failed.isLoadingMore),
    ...useSelection(id),
  };
}
