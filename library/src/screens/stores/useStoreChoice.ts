import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../../components/useLatest';
import { useLoad } from '../../components/useLoad';
import { reportedAddress } from '../../domain/stores/collection';
import type { Position } from '../../domain/markets';
import { fetchSortedStoresArray } from '../../domain/stores/distance';
import { useNavigation } from '../../navigation';
import { AnalyticsTracker } from '../../services/analytics/tracker';
import { findShopper, getAddress, getCoordinatesFromPlaceId } from '../../services/addresses/places';
import { ScreenNames } from '../../services/analytics/screenNames';
import { findCollectionStores } from '../../services/stores';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { getCollectorDetails, type ChosenStore } from '../../state/stores';

/** The shopper's position and its country. */
async function findHere() {
  const position = await findShopper();
  if (!position) return undefined;
  const address = await getAddress(position).catch(() => undefined);
  return { position, country: address?.countryCode };
}

type Here = NonNullable<Awaited<ReturnType<typeof findHere>>>;

export function useStoreChoice() {
  const navigation = useNavigation();
  const market = useAppSelector(getMarketConfig);
  const latest = useLatest();

  const [former] = useState(() => getCollectorDetails()?.storeData);
  const [centre, setCentre] = useState(former?.foundAround ?? market?.addressMap);
  const [here, setHere] = useState<Position>();
  const [isAbroad, setAbroad] = useState(false);
  const [isLocating, setLocating] = useState(true);
  // The store chosen before, until the shopper chooses another or searches elsewhere.
  const [chosenCode, choose] = useState(former?.store_code);

  const load = useLoad(() => findCollectionStores(isAbroad ? market?.addressMap : centre));
  const stores = load.content && fetchSortedStoresArray(load.content, centre);
  const chosen = stores?.find(({ store_code }) => store_code === chosenCode);

  function lookAround(position: Position) {
    setCentre(position);
    load.load();
  }

  const locate = () => void latest(findHere()).then(arrive);
  function arrive(found?: Here) {
    setLocating(false);
    setHere(found?.position);
    if (!found) return setAbroad(false);
    // Without a country the state stays as it is.
    if (found.country) setAbroad(found.country !== market?.code.alpha2);
    lookAround(found.position);
  }
  const locateFirst = useEffectEvent(locate);
  useEffect(() => locateFirst(), []);

  return {
    stores: { ...load, content: stores },
    chosen,
    here,
    isNearShopper: !!here && here === centre,
    isAbroad,
    isLocating,
    locate() {
      setLocating(true);
      locate();
    },
    choose,
    async choosePlace(id: string) {
      const position = await latest(getCoordinatesFromPlaceId(id));
      if (!position) return;
      choose(undefined);
      setAbroad(false);
      lookAround(position);
    },
    /** Reports a store that is chosen in the list or opened on the map. */
    report: (store: ChosenStore) =>
      AnalyticsTracker.trackStoreSelected(store, reportedAddress(store), ScreenNames.ClickCollectPage),
    select(store: ChosenStore) {
      const storeData: ChosenStore = { ...store, foundAround: centre };
      navigation.navigate('CollectionDetailsPage', { storeData });
    },
  };
}
export type StoreChoice = ReturnType<typeof useStoreChoice>;
