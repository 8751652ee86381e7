import { DeleteLineItem } from '../../api/basket';
import { acceptUnlessMessage, requestDeletion } from '../../api/request';
import type { CartLineItem } from '../../domain/basket/cart';
import { events } from '../../events';
import { onAppState } from '../../platform/appState';
import { orElse } from '../../platform/failures';
import { isInGuestCart, lineDeleted } from '../../state/basket/cart';
import { getTakenOut, lineTakenOut, removalEnded, undoOffered } from '../../state/basket/page';
import { getCheckout, waitForOrder } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { getGatewayMarket } from '../../state/market';
import { store } from '../../state/store';
import { addFavourite, areFavouritesFull, removeFavourite, sayFavouritesFull } from '../favourites/change';
import { addPendingLineChange } from './changes';
import { showChangeFailure } from './refusals';
import { reportMove, reportQuantity } from './reports';

/** How long a removal can be undone, in milliseconds. */
const UNDO_TIME = 5000;

interface Removal {
  line: CartLineItem;
  session: Session;
  /** For a line that moves to the favourites. Resolves with false if the product was a favourite already. */
  favourite?: Promise<boolean>;
}

const isTakenOut = ({ item_id }: CartLineItem) => getTakenOut().includes(item_id);

async function remove({ line, favourite, session }: Removal) {
  const { item_id } = line;
  const endpoint = DeleteLineItem(isInGuestCart(line), line.quote_id, item_id);
  const market = getGatewayMarket();
  try {
    // Only these two may delay the request: the shopper may be about to sign out or to change the market.
    if (favourite) await favourite;
    if (getCheckout().isOrdering) await waitForOrder();
    await requestDeletion(
      endpoint,
      { session, market, outlivesSession: true, needsStatus200: true },
      acceptUnlessMessage,
    );
  } catch (failure) {
    if (session.signal.aborted) return false;
    store.dispatch(removalEnded(item_id));
    showChangeFailure(failure);
    return false;
  }
  if (favourite) reportMove(line);
  else reportQuantity(line, -line.qty);
  store.dispatch(lineDeleted(item_id));
  store.dispatch(removalEnded(item_id));
  return true;
}

/** The last removal, while it can be undone. The shop does not know of it yet. */
let undoable: Removal | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function offerUndo(removal: Removal | undefined) {
  clearTimeout(timer);
  undoable = removal;
  store.dispatch(
    undoOffered(removal && { item_id: removal.line.item_id, isMoved: removal.favourite !== undefined }),
  );
  if (removal) timer = setTimeout(sendRemoval, UNDO_TIME);
}

/** Sends the removal that could still be undone. */
export function sendRemoval() {
  if (!undoable) return;
  const removal = undoable;
  offerUndo(undefined);
  addPendingLineChange(removal.line, remove(removal));
}

function takeOut(removal: Removal) {
  sendRemoval();
  store.dispatch(lineTakenOut(removal.line.item_id));
  offerUndo(removal);
}

export function removeLine(line: CartLineItem) {
  if (!isTakenOut(line)) takeOut({ line, session: currentSession() });
}

export function moveToFavourites(line: CartLineItem) {
  if (isTakenOut(line)) return;
  if (areFavouritesFull()) return sayFavouritesFull();
  const removal = { line, session: currentSession(), favourite: addFavourite(line.sku) };
  takeOut(removal);
  // If the wishlist refuses the product, the removal ends at once: the line is shown again, with the reason.
  removal.favourite.catch(() => {
    if (undoable === removal) sendRemoval();
  });
}

export function undoRemoval() {
  if (!undoable) return;
  const { line, favourite } = undoable;
  offerUndo(undefined);
  store.dispatch(removalEnded(line.item_id));
  // If the line has been moved again by then, the product stays a favourite. It also does if its removal fails, as the shopper
  // will see.
  favourite
    ?.then((isNew) => isNew && !isTakenOut(line) && removeFavourite(line.sku))
    .catch(orElse(undefined));
}

events.on('sessionEnding', sendRemoval);
onAppState((state) => state === 'background' && sendRemoval());
