import { createAction } from '@reduxjs/toolkit';
import type { CardType, SavedCard } from '../../domain/payments/cards';
import {
  methodOfCode,
  methodOfType,
  type OfferedMethod,
  type PaymentType,
} from '../../domain/payments/methods';
import { flag, or, record, text, type Read } from '../../domain/read';
import { slice } from '../store';

/** What the card service asks for. */
export const cardSettings = record({
  cvv_check: or(flag, false),
  vault_enabled: or(flag, false),
  /** Whose cards the phone's payment sheet offers, with commas between them. */
  apple_pay_supported_networks: text,
});

interface CardState {
  /** Missing until they have first come. */
  saved?: SavedCard[];
  /** Those that the shopper has just removed, by their hash. They can be had back for a moment. */
  removed: string[];
  settings: Read<typeof cardSettings>;
  /** The saved card that the shopper wants to pay with, by its hash; of each service one. */
  chosen: Partial<Record<CardType, string>>;
  /** A new card is complete. No more of it than this comes out of the payment's memory. */
  typed?: { type: CardType; lastDigits: string; isFromList: boolean };
  /** The security code of the chosen card is complete. */
  hasCode: boolean;
}

export const savedCardsLoaded = createAction<SavedCard[]>('GET_SAVED_CARD_SUCCESS');
export const cardRemoved = createAction<string>('REMOVE_SAVED_CARD');
export const cardsRestored = createAction<string[]>('RESTORE_SAVED_CARDS');
export const cardDeleted = createAction<string>('DELETE_SAVED_CARD');
export const cardSettingsLoaded = createAction<CardState['settings']>('GET_PAYMENT_CONFIG_SUCCESS');
export const changeUserCard = createAction<{ type: CardType; hash: string }>('CHANGE_USER_CARD');
export const newCardTyped = createAction<CardState['typed']>('NEW_USER_CARD');
export const cardCodeTyped = createAction<boolean>('SAVED_CARD_CODE');

const initial: CardState = {
  removed: [],
  settings: { cvv_check: false, vault_enabled: false },
  chosen: {},
  hasCode: false,
};

export const SavedCardReducer = slice('SavedCardReducer', initial, (cases) =>
  cases
    .addCase(savedCardsLoaded, (cards, { payload }) => {
      cards.saved = payload;
    })
    .addCase(cardRemoved, (cards, { payload }) => {
      cards.removed.push(payload);
    })
    .addCase(cardsRestored, (cards, { payload }) => {
      cards.removed = cards.removed.filter((hash) => !payload.includes(hash));
    })
    .addCase(cardDeleted, (cards, { payload }) => {
      cards.saved = cards.saved?.filter(({ public_hash }) => public_hash !== payload);
      cards.removed = cards.removed.filter((hash) => hash !== payload);
    })
    .addCase(cardSettingsLoaded, (cards, { payload }) => {
      cards.settings = payload;
    })
    .addCase(changeUserCard, (cards, { payload: { type, hash } }) => {
      cards.chosen[type] = hash;
      cards.hasCode = false;
    })
    .addCase(newCardTyped, (cards, { payload }) => {
      cards.typed = payload;
    })
    .addCase(cardCodeTyped, (cards, { payload }) => {
      cards.hasCode = payload;
    }),
);

/** Few cards, which change rarely: whoever shows one follows them all. */
export const getCards = SavedCardReducer((cards) => cards);

/** The cards that the shop keeps for the shopper; nothing before it has said so. */
export const savedCardsOf = ({ saved, removed }: CardState) =>
  saved?.filter(({ public_hash }) => !removed.includes(public_hash));

/** Those that can pay this way, the newest first. */
export function payingCards(cards: CardState, type: CardType) {
  if (type === 'cards_upapi' && !cards.settings.vault_enabled) return [];
  const isGood = ({ expires_at }: SavedCard) =>
    !expires_at || !(Date.parse(expires_at.replace(' ', 'T')) < Date.now());
  return (savedCardsOf(cards) ?? [])
    .filter((card) => card.payment_method_code === methodOfType(type).code && isGood(card))
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
}

/** The saved card that pays, unless a new one does: the one that was chosen, else the newest. */
export function payingCard(cards: CardState, type: CardType) {
  if (cards.typed?.type === type) return undefined;
  const all = payingCards(cards, type);
  return all.find(({ public_hash }) => public_hash === cards.chosen[type]) ?? all[0];
}

/** The back end has a name of its own for paying with a card that it keeps, where it offers that. */
export function codeToPay(cards: CardState, chosen: string | undefined, offered: OfferedMethod[]) {
  const method = methodOfCode(chosen);
  if (method?.type !== 'cards' && method?.type !== 'cards_upapi') return chosen;
  const { savedCode, type } = method;
  const isOffered = offered.some(({ code }) => code === savedCode);
  return isOffered && payingCard(cards, type) ? savedCode : chosen;
}

/** Whether the card's security code is asked for again. */
export const needsCode = ({ settings }: CardState, type: CardType, card: SavedCard) =>
  type === 'cards' ? !!card.token_details.mada : settings.cvv_check;

/** Whether the shopper has given all that this way to pay takes. */
export function isCardReady(cards: CardState, type?: PaymentType) {
  if (type !== 'cards' && type !== 'cards_upapi') return true;
  const card = payingCard(cards, type);
  return card ? cards.hasCode || !needsCode(cards, type, card) : cards.typed?.type === type;
}
