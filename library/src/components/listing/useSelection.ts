import { useMemo } from 'react';
import type { Selection } from '../../domain/listing/facets';
import { useAppDispatch } from '../../state/hooks';
import { fetchPLP, getListing, type Listing } from '../../state/listing';

/** Changes what an open list shows. */
export function useSelection(id: string) {
  const dispatch = useAppDispatch();
  return useMemo(() => {
    const ask = (wish: (list: Listing) => Listing['failed'] | { selection: Selection }) => {
      const list = getListing(id)();
      if (list) dispatch(fetchPLP({ id, source: list.source, ...wish(list) }));
    };
    return {
      /** Changes the last selection, even if its request is still running. */
      select: (change: (selection: Selection) => Selection) =>
        ask(({ selection, wanted = selection }) => ({ selection: change(wanted) })),
      /** Repeats the failed request. */
      tryAgain() {
        if (getListing(id)()?.failed) ask(({ failed }) => failed);
      },
    };
  }, [dispatch, id]);
}
