import { useMemo } from 'react';
import type { Selection } from '../../domain/listing/facets';
import { useAppDispatch } from '../../state/hooks';
import { fetchPLP, getListing, type Listing } from '../../state/listing';

/** Changes what an open list shows. */
export function useSelection(id: string) {
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const request = (changesOf: (list: Listing) => Listing['failed'] | { selection: Selection }) => {
      const list = getListing(id)();
      if (list) dispatch(fetchPLP({ id, source: list.source, ...changesOf(list) }));
    };
    return {
      /** Changes the last selection, even if its request is still running. */
      select: (change: (selection: Selection) => Selection) =>
        request(({ selection, wanted = selection }) => ({ selection: change(wanted) })),
      /** Repeats the failed request. */
      tryAgain() {
        if (getListing(id)()?.failed) request(({ failed }) => failed);
      },
    };
  }, [dispatch, id]);
}
