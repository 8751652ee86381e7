import {
  CHECKOUT_CONFIG,
  DELETE_SAVED_CARDS,
  DELETE_SAVED_CARDS_UPAPI,
  GET_SAVED_CARDS,
  GET_SAVED_UPAPI_CARDS,
} from '../../api/payments';
import { request, requestDeletion } from '../../api/request';
import { savedCards, type SavedCard } from '../../domain/payments/cards';
import { events } from '../../events';
import { onAppState } from '../../platform/appState';
import { observable } from '../../platform/observable';
import { currentSession } from '../../state/login';
import {
  cardDeleted,
  cardRemoved,
  cardSettings,
  cardSettingsLoaded,
  cardsRestored,
  savedCardsLoaded,
} from '../../state/payments/cards';
import { store } from '../../state/store';
import { showFailure } from '../showFailure';

/** Loads the customer's saved cards from both card services. */
export async function loadSavedCards({ quiet = false } = {}) {
  const options = { session: currentSession(), quiet };
  const answers = await Promise.all([
    request(GET_SAVED_CARDS(), savedCards, options),
    request(GET_SAVED_UPAPI_CARDS(), savedCards, options),
  ]);
  const cards = answers.flatMap(({ items }) => items);
  store.dispatch(savedCardsLoaded(cards));
  return cards;
}

/** Loads the settings of the card service: required card details, networks of Apple Pay, keys of BenefitPay. */
export const loadCardSettings = async () =>
  store.dispatch(cardSettingsLoaded(await request(CHECKOUT_CONFIG(), cardSettings, { quiet: true })));

/** Milliseconds for which a removal can be undone. */
const UNDO_TIME = 7000;

/** Whether the shopper can undo removals. The offer ends for all as soon as one of them is final. */
export const isUndoOffered = observable(false);

let removals: { card: SavedCard; timer: ReturnType<typeof setTimeout> }[] = [];

async function deleteCard({ public_hash, customer_id, payment_method_code }: SavedCard) {
  const session = currentSession();
  const isNewer = payment_method_code === 'checkout_com_upapi';
  const address = (isNewer ? DELETE_SAVED_CARDS_UPAPI : DELETE_SAVED_CARDS)(public_hash, customer_id);
  try {
    await requestDeletion(address, { session, outlivesSession: true, quiet: true });
    store.dispatch(cardDeleted(public_hash));
  } catch (failure) {
    if (session.signal.aborted) return;
    store.dispatch(cardsRestored([public_hash]));
    showFailure(failure);
  }
}

/** Hides a card at once, and deletes it when the removal can no longer be undone. */
export function removeCard(card: SavedCard) {
  store.dispatch(cardRemoved(card.public_hash));
  isUndoOffered.set(true);
  const removal = {
    card,
    timer: setTimeout(() => {
      removals = removals.filter((other) => other !== removal);
      isUndoOffered.set(false);
      void deleteCard(card);
    }, UNDO_TIME),
  };
  removals.push(removal);
}

function endRemovals() {
  const ended = removals;
  removals = [];
  isUndoOffered.set(false);
  for (const { timer } of ended) clearTimeout(timer);
  return ended.map(({ card }) => card);
}

export const restoreCards = () =>
  store.dispatch(cardsRestored(endRemovals().map(({ public_hash }) => public_hash)));

// The session is about to end, or the app may be closed: the cards could not be deleted later.
const deleteNow = () => endRemovals().forEach((card) => void deleteCard(card));
events.on('sessionEnding', deleteNow);
onAppState((state) => state === 'background' && deleteNow());
