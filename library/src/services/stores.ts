import { callCart, request } from '../api/request';
import { oMsStoreListGuest, oMsStoreListUser, StoreList } from '../api/stores';
import {
  collectionTerms,
  positionOf,
  storeList,
  storesWithTerms,
  type CollectionStore,
} from '../domain/stores/collection';
import type { Position } from '../domain/markets';
import type { Moves } from '../navigation';
import { getGuestUserCartId } from '../state/basket/cart';
import { isGuestUser } from '../state/login';
import { getMarketConfig } from '../state/market';
import { store } from '../state/store';
import { fetchStoreSuccess, getStores } from '../state/stores';
import { guestCartNumber } from './basket/carts';

/**
 * The stores of the market, with or without the partners' collection points. `show` is called at once with the stores that
 * are known already, and again with those that the shop returns.
 */
export async function findStores(
  hasCollectionPoints = false,
  show: (stores: CollectionStore[]) => void = () => {},
) {
  const wanted = (stores: CollectionStore[]) =>
    stores.filter(({ pudo_service }) => hasCollectionPoints || !pudo_service);
  const known = getStores();
  if (known) show(wanted(known));
  const { items } = await request(StoreList(), storeList, { needsStatus200: true });
  store.dispatch(fetchStoreSuccess(items));
  const stores = wanted(items);
  show(stores);
  return stores;
}

/** Orders are only collected from stores with an address. */
const storesToCollectFrom = async () =>
  (await findStores(getMarketConfig()?.features?.pudo)).filter(({ address }) => address.length > 0);

/** The terms on which the stores around a position hand out the shopper's cart. */
async function termsAround({ latitude, longitude }: Position) {
  // This service knows a guest's cart only by its number.
  const cart = isGuestUser() && getGuestUserCartId() ? await guestCartNumber() : '';
  return callCart(
    () => oMsStoreListGuest(latitude, longitude, cart),
    () => oMsStoreListUser(latitude, longitude),
    collectionTerms,
  );
}

/** The stores around a position that can hand out the shopper's cart; without a position, all stores of the market. */
export async function findCollectionStores(around?: Position) {
  if (!around) return storesToCollectFrom();
  const [terms, stores] = await Promise.all([termsAround(around), storesToCollectFrom()]);
  return storesWithTerms(stores, terms);
}

/** A store that the shopper has chosen before; undefined if it can't hand out the present cart. */
export async function findCollectionStore(code: string) {
  const former = (await storesToCollectFrom()).find(({ store_code }) => store_code === code);
  const around = former && (positionOf(former) ?? getMarketConfig()?.addressMap);
  return around ? storesWithTerms([former], await termsAround(around))[0] : former;
}

type Opener = Pick<Moves, 'navigate'>;

/**
 * Opens the pages where the shopper chooses the store and the person who collects the order. They lead back to the
 * calling screen, and `getCollectorDetails` then returns both.
 */
export const openStoreChoice = ({ navigate }: Opener) => navigate('CnCCheckout');

/** Opens the form with the person who collects the order. */
export const openCollectorForm = ({ navigate }: Opener) =>
  navigate('CollectionDetailsPage', { from: 'checkout' });
