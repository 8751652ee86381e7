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
      /** Goes on from what was chosen last, whether it has been answered or not. */
      select: (change: (selection: Selection) => Selection) =>
        ask(({ selection, wanted = selection }) => ({ selection: change(wanted) })),
      /** Makes the request that failed once more. */
      tryAgain: () => ask(({ failed }) => failed),
    };
  }, [dispatch, id]);
}
