import type { CardType, TypedCard } from '../../domain/payments/cards';
import { cardCodeTyped, changeUserCard, newCardTyped } from '../../state/payments/cards';
import { store } from '../../state/store';

/** The card that the shopper has typed. It is kept in memory only, never in the store or on the device. */
let typed: { type: CardType; card: TypedCard } | undefined;
let code = '';

/**
 * Pays with a new card instead of a saved one. Without `card` it isn't complete yet. `isFromList` marks one typed in the
 * list of cards.
 */
export function holdCard(type: CardType, card?: TypedCard, { isFromList = false } = {}) {
  typed = card && { type, card };
  const { number, expiry } = card ?? {};
  store.dispatch(newCardTyped({ type, lastDigits: number?.slice(-4), expiry, isFromList }));
}

/** Keeps the security code of the chosen saved card once it is complete. */
export function holdCode(text: string) {
  code = text;
  store.dispatch(cardCodeTyped(!!text));
}

export const cardInHand = (type: CardType) => (typed?.type === type ? typed.card : undefined);
export const codeInHand = () => code;

/** Chooses a saved card. */
export function takeSavedCard(type: CardType, hash: string) {
  forgetCards();
  store.dispatch(changeUserCard({ type, hash }));
}

/** Chooses a new card, which the shopper has yet to type. */
export function takeNewCard(type: CardType) {
  forgetCards();
  holdCard(type);
}

/** For when the order has been placed, or the shopper has left the checkout. */
export function forgetCards() {
  typed = undefined;
  holdCode('');
  store.dispatch(newCardTyped(undefined));
}
