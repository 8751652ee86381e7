import type { UnknownAction } from '@reduxjs/toolkit';
import { statusOf } from '../api/call';
import type { CartLineItem } from '../domain/basket/cart';
import { events } from '../events';
import {
  addedToLine,
  DeleteLineItem,
  fetchCartData,
  hasCartFailed,
  isCartLoading,
  isInGuestCart,
  lineDeleted,
  updateQuantity,
} from '../state/basket';
import {
  getChosenQuantities,
  getTakenOut,
  removalEnded,
  lineTakenOut,
  quantityAnswered,
  quantityChosen,
  undoOffered,
} from '../state/basketPage';
import { isGuestUser } from '../state/login';
import { store } from '../state/store';
import { sayRefused } from './basket';

// What the shopper changes in the basket. It goes on when the page is left.

/** So long a line can be had back, in milliseconds. */
const UNDO_FOR = 5000;

interface Told {
  onSuccess: () => void;
  onError: (failure: unknown) => void;
}

const done = (step: (told: Told) => UnknownAction) =>
  new Promise<void>((onSuccess, onError) => void store.dispatch(step({ onSuccess, onError })));

/** Changes on their way to the shop: each tells in the end whether it was made. */
const underWay = new Set<Promise<boolean>>();

function follow(change: Promise<boolean>) {
  underWay.add(change);
  void change.finally(() => underWay.delete(change));
}

/** Loads the basket and tells whether it came. A newer load ends the waiting for this one, too. */
export function reloadCart() {
  store.dispatch(fetchCartData());
  return new Promise<boolean>((resolve) => {
    const stop = store.subscribe(() => {
      if (isCartLoading()) return;
      stop();
      resolve(!hasCartFailed());
    });
  });
}

// Quantities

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
  if (held !== line.qty) store.dispatch(addedToLine({ item_id, qty: held }));
  store.dispatch(quantityAnswered(item_id));
  if (failure) sayRefused(failure);
  await reloadCart();
  return !failure;
}

export function changeQuantity(line: CartLineItem, qty: number) {
  const isUnderWay = getChosenQuantities()[line.item_id] !== undefined;
  if (!isUnderWay && qty === line.qty) return;
  store.dispatch(quantityChosen({ item_id: line.item_id, qty }));
  if (!isUnderWay) follow(sendQuantity(line));
}

// Removals

const isTakenOut = ({ item_id }: CartLineItem) => getTakenOut().includes(item_id);

async function remove(line: CartLineItem) {
  try {
    await done((told) => DeleteLineItem({ line, ...told }));
  } catch (failure) {
    if (!isTakenOut(line)) return false; // The shopper has left this basket.
    const isGone = statusOf(failure) === 404;
    if (!isGone) {
      store.dispatch(removalEnded(line.item_id));
      sayRefused(failure);
      return false;
    }
  }
  store.dispatch(lineDeleted(line.item_id));
  store.dispatch(removalEnded(line.item_id));
  // After a sign-in the carts are merged first.
  if (isGuestUser() || !isInGuestCart(line)) await reloadCart();
  return true;
}

/** Lines that wait for their removal. The first can be had back; the others have their turn after it. */
let waiting: CartLineItem[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

function offerUndo() {
  clearTimeout(timer);
  const [line] = waiting;
  store.dispatch(undoOffered(line && { item_id: line.item_id, isMoved: false }));
  if (line) timer = setTimeout(endUndo, UNDO_FOR);
}

function endUndo() {
  const line = waiting.shift();
  if (line) follow(remove(line));
  offerUndo();
}

export function removeLine(line: CartLineItem) {
  if (isTakenOut(line)) return;
  store.dispatch(lineTakenOut(line.item_id));
  waiting.push(line);
  if (waiting.length === 1) offerUndo();
}

export function undoRemoval() {
  const line = waiting.shift();
  if (line) store.dispatch(removalEnded(line.item_id));
  offerUndo();
}

/** Sends what still waits. */
function sendAll() {
  const lines = waiting;
  waiting = [];
  for (const line of lines) follow(remove(line));
  offerUndo();
}

/** Makes the shop's basket the one that the shopper sees; tells whether it took every change. */
export async function settleBasket() {
  sendAll();
  const outcomes = await Promise.all(underWay);
  return outcomes.every(Boolean);
}

events.on('basketIsLeft', sendAll);
