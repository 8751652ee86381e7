import type { CardType, TypedCard } from '../../domain/payments/cards';
import { cardCodeTyped, changeUserCard, newCardTyped } from '../../state/payments/cards';
import { store } from '../../state/store';

/**
 * What the shopper has typed of a card. It stays in this memory: not in the store, which others read and report,
 * nor on the device.
 */
let typed: { type: CardType; card: TypedCard } | undefined;
let code = '';

/** Takes a new card that is complete; none when it no longer is. One from the list of cards stands in for a saved one. */
export function holdCard(type: CardType, card?: TypedCard, { isFromList = false } = {}) {
  typed = card && { type, card };
  store.dispatch(newCardTyped(card && { type, lastDigits: card.number.slice(-4), isFromList }));
}

/** Takes the security code of the saved card that pays, once it is complete. */
export function holdCode(text: string) {
  code = text;
  store.dispatch(cardCodeTyped(!!text));
}

export const cardInHand = (type: CardType) => (typed?.type === type ? typed.card : undefined);
export const codeInHand = () => code;

/** A saved card pays in place of the one before. */
export function takeSavedCard(type: CardType, hash: string) {
  forgetCards();
  store.dispatch(changeUserCard({ type, hash }));
}

/** For when the order stands, or the shopper has left the checkout. */
export function forgetCards() {
  typed = undefined;
  holdCode('');
  store.dispatch(newCardTyped(undefined));
}
