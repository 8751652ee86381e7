import { useCallback, useLayoutEffect } from 'react';
import type { Load } from './Loaded';
import type { Places } from '../domain/addresses/places';
import { getPlacesLoad, selectAreaList } from '../state/addresses';
import { useAppDispatch, useAppSelector } from '../state/hooks';
import { getMarketConfig } from '../state/market';

/**
 * The places in the shopper's market to which orders can be delivered. They are requested once, by the first
 * page that needs them.
 */
export function usePlaces(isNeeded = true): Load<Places> {
  const dispatch = useAppDispatch();
  const countryCode = useAppSelector(getMarketConfig)?.code.alpha2;
  const { places, hasFailed = false } = useAppSelector(getPlacesLoad) ?? {};
  const load = useCallback(() => {
    if (countryCode) dispatch(selectAreaList({ countryCode }));
  }, [dispatch, countryCode]);
  // Runs before the page is painted, which would otherwise show the failure of an earlier request for a moment.
  useLayoutEffect(() => {
    const asked = getPlacesLoad();
    if (isNeeded && (!asked || asked.hasFailed)) load();
  }, [isNeeded, load]);
  return { content: places, isLoading: !places && !hasFailed, hasFailed, load };
}
