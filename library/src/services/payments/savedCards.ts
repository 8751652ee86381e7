import { call, messageOf, statusOf } from '../../api/call';
import {
  CHECKOUT_CONFIG,
  DELETE_SAVED_CARDS,
  DELETE_SAVED_CARDS_UPAPI,
  GET_SAVED_CARDS,
  GET_SAVED_UPAPI_CARDS,
} from '../../api/payments';
import { HttpFailure } from '../../api/http';
import { savedCards, type SavedCard } from '../../domain/payments/cards';
import { events } from '../../events';
import { t } from '../../i18n';
import { onAppState } from '../../platform/appState';
import { showToast } from '../../platform/toast';
import { getUserToken } from '../../state/login';
import {
  cardDeleted,
  cardRemoved,
  cardSettings,
  cardSettingsLoaded,
  cardsRestored,
  savedCardsLoaded,
} from '../../state/payments/cards';
import { store } from '../../state/store';

/** Reads the cards that both card services keep for the signed-in shopper. */
export async function fetchSavedCards() {
  const token = getUserToken();
  const answers = [await call(GET_SAVED_CARDS(), { token }), await call(GET_SAVED_UPAPI_CARDS(), { token })];
  const cards = answers.flatMap((answer) => {
    const read = savedCards(answer.data);
    if (!read) throw new HttpFailure('The answer holds no cards', answer);
    return read.items;
  });
  if (getUserToken() === token) store.dispatch(savedCardsLoaded(cards));
  return cards;
}

/** Reads what the card service asks of those who pay. */
export async function fetchCardSettings() {
  const settings = cardSettings((await call(CHECKOUT_CONFIG())).data);
  if (settings) store.dispatch(cardSettingsLoaded(settings));
}

/** Milliseconds for which a removed card can be had back. */
const SECOND_THOUGHTS = 7000;

let removals: { card: SavedCard; timer: ReturnType<typeof setTimeout> }[] = [];

async function deleteCard({ public_hash, customer_id, payment_method_code }: SavedCard) {
  const token = getUserToken();
  const isNewer = payment_method_code === 'checkout_com_upapi';
  const address = (isNewer ? DELETE_SAVED_CARDS_UPAPI : DELETE_SAVED_CARDS)(public_hash, customer_id);
  try {
    await call(address, { method: 'DELETE', token, quiet: true }).catch((failure) => {
      if (statusOf(failure) !== 404) throw failure; // It is gone already.
    });
    store.dispatch(cardDeleted(public_hash));
  } catch (failure) {
    if (getUserToken() !== token) return;
    store.dispatch(cardsRestored([public_hash]));
    showToast(messageOf(failure) ?? t('something_went_wrong'));
  }
}

/** Takes a card away. The shop hears of it when the shopper can't have it back any more. */
export function removeCard(card: SavedCard) {
  store.dispatch(cardRemoved(card.public_hash));
  const removal = {
    card,
    timer: setTimeout(() => {
      removals = removals.filter((other) => other !== removal);
      void deleteCard(card);
    }, SECOND_THOUGHTS),
  };
  removals.push(removal);
}

function endRemovals() {
  const ended = removals;
  removals = [];
  for (const { timer } of ended) clearTimeout(timer);
  return ended.map(({ card }) => card);
}

export const restoreCards = () =>
  store.dispatch(cardsRestored(endRemovals().map(({ public_hash }) => public_hash)));

// Later the shopper's session is over, or the app is.
const deleteNow = () => endRemovals().forEach((card) => void deleteCard(card));
events.on('basketIsLeft', deleteNow);
onAppState((state) => state === 'background' && deleteNow());
