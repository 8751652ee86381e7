import { callCart, request } from '../api/request';
import { oMsStoreListGuest, oMsStoreListUser, StoreList } from '../api/stores';
import { collectionTerms, storeList, storesOnOffer, storesWithTerms } from '../domain/stores/collection';
import type { Position } from '../domain/markets';
import type { Moves } from '../navigation';
import { getGuestUserCartIdToken } from '../state/basket/cart';
import { getMarketConfig } from '../state/market';

const storesOfMarket = async () =>
  storesOnOffer((await request(StoreList(), storeList)).items, getMarketConfig()?.features?.pudo);

/** The terms on which the stores around a position hand out the shopper's cart. */
const termsAround = ({ latitude, longitude }: Position) =>
  callCart(
    (cartId) => oMsStoreListGuest(latitude, longitude, getGuestUserCartIdToken()?.id ?? cartId),
    () => oMsStoreListUser(latitude, longitude),
    collectionTerms,
  );

/** The stores around a position that can hand out the shopper's cart; without a position, all stores of the market. */
export async function findCollectionStores(around?: Position) {
  if (!around) return storesOfMarket();
  const [terms, stores] = await Promise.all([termsAround(around), storesOfMarket()]);
  return storesWithTerms(stores, terms);
}

/** A store that the shopper has chosen before; undefined if it can't hand out the present cart. */
export async function findCollectionStore(code: string) {
  const store = (await storesOfMarket()).find(({ store_code }) => store_code === code);
  return store && storesWithTerms([store], await termsAround(store))[0];
}

type Opener = Pick<Moves, 'navigate'>;

/**
 * Opens the pages where the shopper chooses the store and the person who collects the order. They lead back to the
 * calling screen, and `getCollectorDetails` then returns both.
 */
export const chooseStore = ({ navigate }: Opener) => navigate('CnCCheckout');

/** Opens the form with the person who collects the order. */
export const editCollector = ({ navigate }: Opener) =>
  navigate('CollectionDetailsPage', { from: 'checkout' });
