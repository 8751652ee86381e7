import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { Position } from '../../domain/markets';
import type { BrowsedStore } from '../../domain/stores/collection';
import { fetchSortedStoresArray } from '../../domain/stores/distance';
import { t } from '../../i18n';
import { orElse } from '../../platform/failures';
import { showToast } from '../../platform/toast';
import { locateShopper, getAddress, getCoordinatesFromPlaceId } from '../../services/addresses/places';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { useLatestRequest } from '../useLatestRequest';
import { useLoad } from '../useLoad';

/** The shopper's position, and its country if needed. */
async function findShopper(isSilent: boolean, needsCountry: boolean) {
  const position = await locateShopper({ silent: isSilent });
  if (!position) return undefined;
  const address = needsCountry ? await getAddress(position).catch(orElse(undefined)) : undefined;
  return { position, country: address?.countryCode };
}
type ShopperPosition = NonNullable<Awaited<ReturnType<typeof findShopper>>>;

interface Options<Store> {
  /**
   * Requests the stores. It can call `show` with stores that are known before the response arrives. It then has to call it
   * again with those of the response.
   */
  find: (around: Position | undefined, show: (stores: Store[]) => void) => Promise<Store[]>;
  /** Each position has its own stores, so the stores are requested again when it changes. */
  isLocal?: boolean;
  /** For a shopper abroad, the stores around the middle of the market are requested. */
  staysInMarket?: boolean;
  /** The initial position, and the code of the store that is chosen there. */
  start?: { around?: Position; chosen?: string };
}

/** Stores sorted by their distance from the shopper or from a place, one of which can be chosen. */
export function useStoreSearch<Store extends BrowsedStore>({
  find,
  isLocal = false,
  staysInMarket = false,
  start,
}: Options<Store>) {
  const market = useAppSelector(getMarketConfig);
  const latest = useLatestRequest();
  const [centre, setCentre] = useState(start?.around);
  const [shopperPosition, setShopperPosition] = useState<Position>();
  const [isAbroad, setAbroad] = useState(false);
  const [isLocating, setLocating] = useState(true);
  const [chosenCode, choose] = useState(start?.chosen);
  const [searches, countSearch] = useReducer((count: number) => count + 1, 0);

  const storesLoad = useLoad<Store[]>((show) => find(isAbroad ? market?.addressMap : centre, show));
  const found = storesLoad.content;
  // A store stays chosen until the shopper chooses another or searches elsewhere. It also stays in the list when the stores
  // around another position replace the others.
  const [lastChosen, setLastChosen] = useState<Store>();
  const chosen = [...(found ?? []), lastChosen].find((store) => store?.store_code === chosenCode);
  if (chosen !== lastChosen) setLastChosen(chosen);
  const listed = found && chosen && !found.includes(chosen) ? [...found, chosen] : found;
  const stores = listed && fetchSortedStoresArray(listed, centre);

  function lookAround(position: Position) {
    setCentre(position);
    if (isLocal) storesLoad.load();
  }

  const locate = (isSilent: boolean) =>
    void latest(findShopper(isSilent, staysInMarket)).then((found) => arrive(isSilent, found));
  function arrive(isSilent: boolean, found?: ShopperPosition) {
    setLocating(false);
    setShopperPosition(found?.position);
    if (!found) return setAbroad(false);
    // If the country is unknown, `isAbroad` stays as it is.
    if (found.country) setAbroad(found.country !== market?.code.alpha2);
    lookAround(found.position);
    if (!isSilent) countSearch();
  }
  const locateFirst = useEffectEvent(() => locate(true));
  useEffect(() => locateFirst(), []);

  return {
    stores: { ...storesLoad, content: stores },
    /** The position from which the distances are measured. */
    centre,
    chosen: stores?.find(({ store_code }) => store_code === chosenCode),
    choose,
    shopperPosition,
    isNearShopper: !!shopperPosition && shopperPosition === centre,
    isAbroad,
    isLocating,
    /** How often the shopper has searched: each search shows the list from its top, where the nearest stores are. */
    searches,
    locate() {
      setLocating(true);
      locate(false);
    },
    async choosePlace(id: string) {
      const position = await latest(getCoordinatesFromPlaceId(id).catch(orElse('unknown' as const)));
      if (position === 'unknown') return showToast(t('place_not_found'));
      // A newer search has replaced this one.
      if (!position) return;
      // A store that was chosen since the search began stays chosen.
      choose((code) => (code === chosenCode ? undefined : code));
      setAbroad(false);
      lookAround(position);
      countSearch();
    },
  };
}
export type StoreSearch<Store extends BrowsedStore> = ReturnType<typeof useStoreSearch<Store>>;
