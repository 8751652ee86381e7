import { useEffect, useMemo, useState } from 'react';
import { EMPTY_SELECTION, keepForRefresh, deselectOption, type Chip } from '../../domain/listing/facets';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { clearPLPData, fetchPLP, getListing, hasMore, type ListingSource } from '../../state/listing';
import { useSelection } from './useSelection';

let opened = 0;

interface Start {
  sort?: string;
  /** One column in place of two. */
  isSingle?: boolean;
}

/** The product list of a page. It is removed from the Redux state when the page closes. */
export function useListing(source: ListingSource, { sort, isSingle: isSingleFirst = false }: Start = {}) {
  const dispatch = useAppDispatch();
  const [first] = useState(source);
  const [selection] = useState(sort ? { ...EMPTY_SELECTION, sort } : EMPTY_SELECTION);
  const [isSingle, setSingle] = useState(isSingleFirst);
  const [id] = useState(() => `list ${++opened}`);
  const listing = useAppSelector(getListing(id));

  useEffect(() => {
    dispatch(fetchPLP({ id, source: first, selection }));
    return () => void dispatch(clearPLPData({ id }));
  }, [dispatch, id, first, selection]);

  const { select, tryAgain } = useSelection(id);
  const operations = useMemo(
    () => ({
      loadMore() {
        const list = getListing(id)();
        const isBusy = list?.isLoading || list?.isLoadingMore || list?.failed?.isLoadingMore;
        if (list && hasMore(list) && !isBusy) dispatch(fetchPLP({ id, source: first, isLoadingMore: true }));
      },
      refresh: () =>
        select((selection) => keepForRefresh(selection, 'kind' in first ? first.kind : undefined)),
      removeFilter: (chip: Chip) => select((selection) => deselectOption(selection, chip)),
    }),
    [dispatch, id, first, select],
  );

  return { id, listing, isSingle, setSingle, tryAgain, ...operations };
}
