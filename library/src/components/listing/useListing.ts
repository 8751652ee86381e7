import { useEffect, useMemo, useState } from 'react';
import { NOTHING, without, type Chip } from '../../domain/listing/facets';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { clearPLPData, fetchPLP, getListing, type ListingSource } from '../../state/listing';
import { useSelection } from './useSelection';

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

  const { select, tryAgain } = useSelection(id);
  const operations = useMemo(
    () => ({
      loadMore() {
        const { products, total, isLoading, isLoadingMore, failed } = getListing(id)() ?? {};
        const isBusy = isLoading || isLoadingMore || failed;
        if (products && total && products.length < total && !isBusy)
          dispatch(fetchPLP({ id, source: first, isLoadingMore: true }));
      },
      /** All products anew, without filters. */
      refresh: () => select(() => NOTHING),
      removeFilter: (chip: Chip) => select((selection) => without(selection, chip)),
    }),
    [dispatch, id, first, select],
  );

  return { id, listing, tryAgain, ...operations };
}
