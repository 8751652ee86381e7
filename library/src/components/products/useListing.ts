import { useEffect, useMemo, useState } from 'react';
import { NOTHING, withOptions, type Chip, type Selection } from '../../domain/listing/facets';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { clearPLPData, fetchPLP, getListing, type ListingSource } from '../../state/listing';

let opened = 0;

/** A list of products that belongs to one page. It lives as long as the page does. */
export function useListing(source: ListingSource) {
  const dispatch = useAppDispatch();
  const [first] = useState(source);
  const [id] = useState(() => `list ${++opened}`);
  const listing = useAppSelector(getListing(id));

  useEffect(() => {
    dispatch(fetchPLP({ id, source: first }));
    return () => void dispatch(clearPLPData({ id }));
  }, [dispatch, id, first]);

  const operations = useMemo(() => {
    const now = getListing(id);
    const select = (selection: Selection) => dispatch(fetchPLP({ id, source: first, selection }));
    return {
      loadMore() {
        const { products, total, isLoading, isLoadingMore, failed } = now() ?? {};
        const isBusy = isLoading || isLoadingMore || failed;
        if (products && total && products.length < total && !isBusy)
          dispatch(fetchPLP({ id, source: first, isLoadingMore: true }));
      },
      /** Makes the request that failed once more. */
      tryAgain: () => void dispatch(fetchPLP({ id, source: first, ...now()?.failed })),
      /** All products anew, without filters. */
      refresh: () => void select(NOTHING),
      removeFilter({ facet, option }: Chip) {
        const { selection = NOTHING } = now() ?? {};
        const ticked = selection.options[facet] ?? [];
        select(
          withOptions(
            selection,
            facet,
            ticked.filter((key) => key !== option),
          ),
        );
      },
    };
  }, [dispatch, id, first]);

  return { id, listing, ...operations };
}
