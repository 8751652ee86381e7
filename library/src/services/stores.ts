import { call } from '../api/call';
import { oMsStoreListGuest, oMsStoreListUser, StoreList } from '../api/stores';
import { collectionTerms, storeList, storesWithTerms } from '../domain/collection';
import type { Position } from '../domain/markets';
import type { Moves } from '../navigation';
import { getGuestUserCartId, getGuestUserCartIdToken } from '../state/basket';
import { getUserToken, isGuestUser } from '../state/login';

const activeStores = async () => storeList((await call(StoreList())).data)?.items;

function askTerms({ latitude, longitude }: Position) {
  if (!isGuestUser()) return call(oMsStoreListUser(latitude, longitude), { token: getUserToken() });
  return call(oMsStoreListGuest(latitude, longitude, getGuestUserCartIdToken()?.id ?? getGuestUserCartId()));
}

/** The stores around a place that can hand out the shopper's cart. Without a place, all of the market. */
export async function findCollectionStores(around?: Position) {
  if (!around) return activeStores();
  const [answer, stores] = await Promise.all([askTerms(around), activeStores()]);
  const terms = collectionTerms(answer.data);
  return terms && stores && storesWithTerms(stores, terms);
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
