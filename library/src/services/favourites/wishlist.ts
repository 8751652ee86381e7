import {
  ADD_TO_WISH_LIST,
  CREATE_WISH_LIST_ID,
  DELETE_WISH_LIST_ITEM,
  GET_WISH_LIST_DETAILS,
  GET_WISH_LIST_ITEMS,
} from '../../api/favourites';
import { statusOf } from '../../api/call';
import { acceptUnlessStatusFalse, request, requestDeletion } from '../../api/request';
import { isSameSku } from '../../domain/favourites/skus';
import { needed, number, or, record, untouched } from '../../domain/read';
import { orElse } from '../../platform/failures';
import { favouriteItems, getFavouriteList, wishListLoaded } from '../../state/favourites';
import { currentSession, type Session } from '../../state/login';
import { perSession } from '../../state/session';
import { store } from '../../state/store';

// The wishlist of the signed-in customer.

const wishlist = record({ wishlist_id: needed(number) });
/** An empty wishlist can lack the field. */
const wishlistItems = record({ items: or(favouriteItems, []) });

/** Creates the wishlist if the customer has none. */
export async function ensureWishlist(session: Session) {
  const details = await request(GET_WISH_LIST_DETAILS(), untouched, { session, quiet: true });
  if (wishlist(details)) return;
  const body = { name: 'MyFavorites', visibility: true };
  await request(CREATE_WISH_LIST_ID(), acceptUnlessStatusFalse, {
    session,
    method: 'POST',
    body,
    quiet: true,
  });
}

/** The shopper sees a change before it is sent, so it is sent even if the session has ended meanwhile. */
const change = { outlivesSession: true, ifUnanswered: 'sendAgain' } as const;

export async function saveToWishlist(
  skus: string[],
  session: Session,
  options?: { signal: AbortSignal; quiet: boolean },
) {
  const body = { items: skus.map((sku) => ({ sku })) };
  const post = () =>
    request(ADD_TO_WISH_LIST(), acceptUnlessStatusFalse, {
      ...change,
      ...options,
      session,
      method: 'POST',
      body,
    });
  try {
    await post();
  } catch (failure) {
    if (statusOf(failure) !== 404) throw failure;
    await ensureWishlist(session);
    await post();
  }
}

let newest = 0;
let running = 0;

const readItems = (options: { session: Session; quiet?: boolean }) =>
  request(GET_WISH_LIST_ITEMS(), wishlistItems, options).then(
    ({ items }) => items,
    (failure) => {
      if (statusOf(failure) !== 404) throw failure;
      return []; // The customer has no wishlist yet.
    },
  );

interface Reloading {
  /** False for the page of favourites, which needs the list: a shopper whose session has ended is asked to sign in. */
  quiet?: boolean;
  /** The wishlist has products: a response without any is out of date, and ignored. */
  isFilled?: boolean;
}

/** Replaces the favourites in the store with those in the wishlist. Only the newest request counts. */
export async function reloadWishlist({ quiet = true, isFilled = false }: Reloading = {}) {
  const own = ++newest;
  running += 1;
  try {
    const items = await readItems({ session: currentSession(), quiet });
    if (own === newest && (items.length || !isFilled)) store.dispatch(wishListLoaded(items));
  } finally {
    running -= 1;
  }
}

const entryOf = (sku: string, items = getFavouriteList()) =>
  items.find((item) => isSameSku(item.sku, sku))?.wishlist_item_id;

/** `saving` resolves when the wishlist has received the favourites of the guest who has signed in. */
export const guestFavourites = perSession((): { saving?: Promise<void> } => ({}));

/** Removes a product from the wishlist. One that is no longer there counts as removed. */
export async function deleteFromWishlist(sku: string, session: Session) {
  if (!entryOf(sku)) await guestFavourites(session.signal).saving; // Otherwise it may be saved after its removal.
  const id = entryOf(sku) || entryOf(sku, await readItems({ session }));
  if (!id) return;
  await requestDeletion(DELETE_WISH_LIST_ITEM(id), { ...change, session });
  // A reload that began before the removal may still return the product: a newer one supersedes it.
  if (running) void reloadWishlist().catch(orElse(undefined));
}
