import { call } from '../api/call';
import { oMsStoreListGuest, oMsStoreListUser, StoreList } from '../api/stores';
import { collectionTerms, storeList, storesOnOffer, storesWithTerms } from '../domain/stores/collection';
import type { Position } from '../domain/markets';
import type { Moves } from '../navigation';
import { getGuestUserCartId, getGuestUserCartIdToken } from '../state/basket/cart';
import { getUserToken, isGuestUser } from '../state/login';
import { getMarketConfig } from '../state/market';

async function storesOfMarket() {
  const stores = storeList((await call(StoreList())).data)?.items;
  return stores && storesOnOffer(stores, getMarketConfig()?.features?.pudo);
}

const askTerms = ({ latitude, longitude }: Position) =>
  isGuestUser()
    ? call(oMsStoreListGuest(latitude, longitude, getGuestUserCartIdToken()?.id ?? getGuestUserCartId()))
    : call(oMsStoreListUser(latitude, longitude), { token: getUserToken() });

/** On what terms the stores around a place hand out the shopper's cart. */
const termsAround = async (place: Position) => collectionTerms((await askTerms(place)).data);

/** The stores around a place that can hand out the shopper's cart. Without a place, all of the market. */
export async function findCollectionStores(around?: Position) {
  if (!around) return storesOfMarket();
  const [terms, stores] = await Promise.all([termsAround(around), storesOfMarket()]);
  return terms && stores && storesWithTerms(stores, terms);
}

/** A store that the shopper has chosen before; nothing when it can't hand out this cart. */
export async function findCollectionStore(code: string) {
  const store = (await storesOfMarket())?.find(({ store_code }) => store_code === code);
  const terms = store && (await termsAround(store));
  return terms && storesWithTerms([store], terms)[0];
}

type Opener = Pick<Moves, 'navigate'>;

/**
 * Lets the shopper choose the store where the order waits, and say who collects it. They come back to the calling
 * screen; `getCollectorDetails` then knows both.
 */
export const chooseStore = ({ navigate }: Opener) => navigate('CnCCheckout');

/** Lets them change who collects it. */
export const editCollector = ({ navigate }: Opener) =>
  navigate('CollectionDetailsPage', { from: 'checkout' });
