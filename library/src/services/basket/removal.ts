import { DeleteLineItem } from '../../api/basket';
import { statusOf } from '../../api/call';
import { done, request } from '../../api/request';
import type { CartLineItem } from '../../domain/basket/cart';
import { events } from '../../events';
import { isInGuestCart, lineDeleted } from '../../state/basket/cart';
import { getTakenOut, lineTakenOut, removalEnded, undoOffered } from '../../state/basket/page';
import { store } from '../../state/store';
import { addFavourite, areFavouritesFull, removeFavourite, sayFavouritesFull } from '../favourites/change';
import { lineToken, trackChange } from './changes';
import { sayRefused } from './refusals';
import { reportFavourite, reportQuantity } from './reports';

/** How long a removal can be undone, in milliseconds. */
const UNDO_FOR = 5000;

interface Removal {
  line: CartLineItem;
  /** For a line that moves to the favourites. Resolves to whether it was none before. */
  favourite?: Promise<boolean>;
}

const isTakenOut = ({ item_id }: CartLineItem) => getTakenOut().includes(item_id);

const requestDeletion = (line: CartLineItem) =>
  request(DeleteLineItem(isInGuestCart(line), line.quote_id, line.item_id), done, {
    method: 'DELETE',
    token: lineToken(),
    isDone: true,
  });

async function remove({ line, favourite }: Removal) {
  const { item_id } = line;
  try {
    if (favourite) {
      await favourite;
      if (!isTakenOut(line)) return false; // The session has ended.
    }
    await requestDeletion(line);
  } catch (failure) {
    if (!isTakenOut(line)) return false;
    if (statusOf(failure) !== 404) {
      store.dispatch(removalEnded(item_id));
      sayRefused(failure);
      return false;
    }
  }
  if (favourite) reportFavourite(line);
  reportQuantity(line, -line.qty);
  store.dispatch(lineDeleted(item_id));
  store.dispatch(removalEnded(item_id));
  return true;
}

/** Removals that the shop does not know of yet. The first can be undone; the others follow after it. */
let waiting: Removal[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

function offerUndo() {
  clearTimeout(timer);
  const [next] = waiting;
  store.dispatch(undoOffered(next && { item_id: next.line.item_id, isMoved: !!next.favourite }));
  if (next) timer = setTimeout(send, UNDO_FOR, next);
}

function send(removal: Removal) {
  if (!waiting.includes(removal)) return;
  const wasFirst = waiting[0] === removal;
  waiting = waiting.filter((other) => other !== removal);
  trackChange(removal.line, remove(removal));
  if (wasFirst) offerUndo();
}

export const sendRemovals = () => waiting.forEach(send);

function takeOut(removal: Removal) {
  store.dispatch(lineTakenOut(removal.line.item_id));
  waiting.push(removal);
  if (waiting.length === 1) offerUndo();
}

export function removeLine(line: CartLineItem) {
  if (!isTakenOut(line)) takeOut({ line });
}

export function moveToFavourites(line: CartLineItem) {
  if (isTakenOut(line)) return;
  if (areFavouritesFull()) return sayFavouritesFull();
  const removal = { line, favourite: addFavourite(line.sku) };
  takeOut(removal);
  removal.favourite.catch(() => send(removal)); // Shows the line again and says why, without the wait.
}

export function undoRemoval() {
  const removal = waiting.shift();
  if (removal) store.dispatch(removalEnded(removal.line.item_id));
  removal?.favourite?.then((isNew) => isNew && removeFavourite(removal.line.sku)).catch(() => undefined); // It stays a favourite, as the shopper will see.
  offerUndo();
}

events.on('basketIsLeft', sendRemovals);
