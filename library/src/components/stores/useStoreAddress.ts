import { getFullAddress, type CollectionPlace } from '../../domain/stores/collection';
import { getPlaces } from '../../state/addresses';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';

/** A store's address in one line. It has the names of areas once `usePlaces` has loaded them. */
export function useStoreAddress(store?: CollectionPlace) {
  const places = useAppSelector(getPlaces);
  const country = useAppSelector(getMarketConfig)?.code.alpha2;
  return getFullAddress(store, country, places);
}
