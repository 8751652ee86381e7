import type { UnknownAction } from '@reduxjs/toolkit';
import { statusOf } from '../../api/call';
import type { CartLineItem } from '../../domain/basket/cart';
import { events } from '../../events';
import {
  addedToLine,
  DeleteLineItem,
  fetchCartData,
  hasCartFailed,
  isCartLoading,
  isInGuestCart,
  lineDeleted,
  updateQuantity,
} from '../../state/basket/cart';
import {
  getChosenQuantities,
  getTakenOut,
  lineTakenOut,
  quantityAnswered,
  quantityChosen,
  removalEnded,
  undoOffered,
} from '../../state/basket/page';
import { isGuestUser } from '../../state/login';
import { store, until } from '../../state/store';
import { sayRefused } from './refusals';
import { reportBasket, reportFavourite, reportQuantity } from './reports';
import { addFavourite, areFavouritesFull, sayFavouritesFull } from '../favourites';

// What the shopper changes in the basket. It goes on when the page is left.

/** So long a line can be had back, in milliseconds. */
const UNDO_FOR = 5000;

// Loading

/** Waits for the load that runs, be it a newer one than the caller's, and tells whether it brought the basket. */
const loaded = () => until(() => !isCartLoading()).then(() => !hasCartFailed());

let loads = 0;

export async function reloadCart() {
  const load = ++loads;
  store.dispatch(fetchCartData());
  const isLoaded = await loaded();
  if (isLoaded && load === loads) reportBasket();
  return isLoaded;
}

// Changes on their way to the shop

interface Told {
  onSuccess: () => void;
  onError: (failure: unknown) => void;
}

const done = (step: (told: Told) => UnknownAction) =>
  new Promise<void>((onSuccess, onError) => void store.dispatch(step({ onSuccess, onError })));

/** The line or the whole basket no longer exists: the next load shows it. */
const isGone = (failure: unknown) => statusOf(failure) === 404;

/** Each tells in the end whether it was made. */
const underWay = new Set<Promise<boolean>>();

function follow(line: CartLineItem, change: Promise<boolean>) {
  underWay.add(change);
  void change.then(() => {
    underWay.delete(change);
    // After a sign-in the guest's cart is merged first, and loaded with that.
    if (isGuestUser() || !isInGuestCart(line)) void reloadCart();
  });
}

/** Tells the shop one quantity after the other, so that the last one counts there, too. */
async function sendQuantity(line: CartLineItem) {
  const { item_id } = line;
  const wanted = () => getChosenQuantities()[item_id];
  let held = line.qty;
  let failure: unknown;
  for (let qty = wanted(), sent; qty !== undefined && qty !== sent; qty = wanted()) {
    sent = qty;
    failure = undefined;
    try {
      await done((told) => updateQuantity({ line, qty: sent!, ...told }));
      held = sent;
    } catch (refusal) {
      failure = refusal;
    }
  }
  if (wanted() === undefined) return false; // The shopper has left this basket.
  if (held !== line.qty) {
    store.dispatch(addedToLine({ item_id, qty: held }));
    reportQuantity(line, held - line.qty);
  }
  store.dispatch(quantityAnswered(item_id));
  if (failure && !isGone(failure)) sayRefused(failure);
  return !failure;
}

export function changeQuantity(line: CartLineItem, qty: number) {
  const isUnderWay = getChosenQuantities()[line.item_id] !== undefined;
  if (!isUnderWay && qty === line.qty) return;
  store.dispatch(quantityChosen({ item_id: line.item_id, qty }));
  if (!isUnderWay) follow(line, sendQuantity(line));
}

interface Removal {
  line: CartLineItem;
  /** The line goes to the favourites. Answers the way to take it out of them again. */
  favourite?: ReturnType<typeof addFavourite>;
}

const isTakenOut = ({ item_id }: CartLineItem) => getTakenOut().includes(item_id);

async function remove({ line, favourite }: Removal) {
  const { item_id } = line;
  try {
    if (favourite) {
      await favourite;
      if (!isTakenOut(line)) return false; // The shopper has left this basket.
    }
    await done((told) => DeleteLineItem({ line, ...told }));
  } catch (failure) {
    if (!isTakenOut(line)) return false;
    if (!isGone(failure)) {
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

/** They wait for their time. The first can be had back; the others have their turn after it. */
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
  follow(removal.line, remove(removal));
  if (wasFirst) offerUndo();
}

const sendAll = () => waiting.forEach(send);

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
  removal.favourite.catch(() => send(removal)); // It stays in the basket, and the shopper need not wait to hear it.
}

export function undoRemoval() {
  const removal = waiting.shift();
  if (removal) store.dispatch(removalEnded(removal.line.item_id));
  removal?.favourite?.then(
    (withdraw) => withdraw(),
    () => undefined,
  );
  offerUndo();
}

/** Waits until the shop has answered all that the shopper has changed. */
export function changesAnswered() {
  sendAll();
  return Promise.all(underWay);
}

/** Makes the shop's basket the one that the shopper sees. When that fails, the shopper has heard why. */
export async function settleBasket() {
  const outcomes = await changesAnswered();
  const isLoaded = (await loaded()) || (await reloadCart());
  return isLoaded && outcomes.every(Boolean);
}

events.on('basketIsLeft', sendAll);
