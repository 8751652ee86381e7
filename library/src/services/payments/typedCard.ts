import type { CardType, TypedCard } from '../../domain/payments/cards';
import { methodOfCode } from '../../domain/payments/methods';
import {
  cardCodeTyped,
  cardToPayWith,
  changeUserCard,
  getCards,
  needsSecurityCode,
  newCardTyped,
} from '../../state/payments/cards';
import { perSession } from '../../state/session';
import { store } from '../../state/store';

/**
 * The card that the shopper has typed, and the code of a saved one. They are kept in memory only, never in the store or on the
 * device, and no longer than the session.
 */
const typedDetails = perSession((): { typed?: { type: CardType; card: TypedCard }; code: string } => ({
  code: '',
}));

/**
 * Chooses a new card instead of a saved one. `card` is missing until the shopper has typed all of it. `isFromList`: it was
 * typed in the list of cards.
 */
export function setTypedCard(type: CardType, card?: TypedCard, { isFromList = false } = {}) {
  typedDetails().typed = card && { type, card };
  const { number, expiry } = card ?? {};
  store.dispatch(newCardTyped({ type, lastDigits: number?.slice(-4), expiry, isFromList }));
}

/** Keeps the security code of the chosen saved card once it is complete. */
export function setTypedCode(text: string) {
  typedDetails().code = text;
  store.dispatch(cardCodeTyped(!!text));
}

export function typedCardOf(type: CardType) {
  const { typed } = typedDetails();
  return typed?.type === type ? typed.card : undefined;
}

/**
 * The card with which this payment method pays: a saved one, perhaps with its security code, or the typed one. Undefined for
 * methods without a card.
 */
export function cardShown(code: string) {
  const type = methodOfCode(code)?.type;
  if (type !== 'cards' && type !== 'cards_upapi') return undefined;
  const cards = getCards();
  const saved = cardToPayWith(cards, type);
  const cvv = saved && needsSecurityCode(cards, type, saved) ? typedDetails().code : '';
  return { saved, cvv, typed: typedCardOf(type), isFromList: cards.typed?.isFromList };
}

/** Chooses a saved card. */
export function chooseSavedCard(type: CardType, hash: string) {
  forgetCards();
  store.dispatch(changeUserCard({ type, hash }));
}

/** Chooses a new card, which the shopper has yet to type. */
export function chooseNewCard(type: CardType) {
  forgetCards();
  setTypedCard(type);
}

/** To be called when the order has been placed, or the shopper has left the checkout. */
export function forgetCards() {
  typedDetails().typed = undefined;
  setTypedCode('');
  store.dispatch(newCardTyped(undefined));
}
