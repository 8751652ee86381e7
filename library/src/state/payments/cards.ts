import { createAction } from '@reduxjs/toolkit';
import type { CardType, SavedCard } from '../../domain/payments/cards';
import {
  methodOfCode,
  methodOfType,
  type OfferedMethod,
  type PaymentType,
} from '../../domain/payments/methods';
import { flag, or, record, text, type Read } from '../../domain/read';
import { addSlice } from '../store';

/** The settings of the card service. */
export const cardSettings = record({
  cvv_check: or(flag, false),
  vault_enabled: or(flag, false),
  /** The card networks of the phone's payment sheet, separated by commas. */
  apple_pay_supported_networks: text,
  /** What BenefitPay's page asks for, in the markets that have it. */
  benefit_pay_merchant_id: text,
  benefit_pay_app_id: text,
  benefit_pay_secret_key: text,
});

interface CardState {
  /** Undefined until they have been loaded. */
  saved?: SavedCard[];
  /** The hashes of removed cards that the shop has not deleted yet. */
  removed: string[];
  settings: Read<typeof cardSettings>;
  /** The hash of the chosen saved card, for each card service. */
  chosen: Partial<Record<CardType, string>>;
  /**
   * Set when the shopper uses a new card. The store holds only its last digits and its expiry date, and only once all card
   * details are complete.
   */
  typed?: { type: CardType; lastDigits?: string; expiry?: string; isFromList: boolean };
  /** The security code of the chosen card is complete. */
  hasSecurityCode: boolean;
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
  hasSecurityCode: false,
};

export const SavedCardReducer = addSlice('SavedCardReducer', initial, (cases) =>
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
      cards.hasSecurityCode = false;
    })
    .addCase(newCardTyped, (cards, { payload }) => {
      cards.typed = payload;
    })
    .addCase(cardCodeTyped, (cards, { payload }) => {
      cards.hasSecurityCode = payload;
    }),
);

export const getCards = SavedCardReducer((cards) => cards);

/** The customer's saved cards; undefined until they have been loaded. */
export const savedCardsOf = ({ saved, removed }: CardState) =>
  saved?.filter(({ public_hash }) => !removed.includes(public_hash));

/** The saved cards of this service that are valid, the newest first. */
export function validCardsOf(cards: CardState, type: CardType) {
  if (type === 'cards_upapi' && !cards.settings.vault_enabled) return [];
  const isGood = ({ expires_at }: SavedCard) =>
    !expires_at || !(Date.parse(expires_at.replace(' ', 'T')) < Date.now());
  return (savedCardsOf(cards) ?? [])
    .filter((card) => card.payment_method_code === methodOfType(type).code && isGood(card))
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
}

/** The chosen saved card. Without a choice it is the newest one, or for the older card service the first in its list. */
export function preferredCard(cards: CardState, type: CardType) {
  const all = validCardsOf(cards, type);
  const chosen = all.find(({ public_hash }) => public_hash === cards.chosen[type]);
  return chosen ?? (type === 'cards' ? cards.saved?.find((card) => all.includes(card)) : all[0]);
}

/** The new card that is used instead of a saved one. */
export const newCardOf = ({ typed }: CardState, type: CardType) => (typed?.type === type ? typed : undefined);

/** The saved card to pay with. Undefined when a new card is used. */
export const cardToPayWith = (cards: CardState, type: CardType) =>
  newCardOf(cards, type) ? undefined : preferredCard(cards, type);

/** The code of the chosen method. Where the back end offers it, a saved card has a code of its own. */
export function methodCodeToPay(cards: CardState, chosen: string | undefined, offered: OfferedMethod[]) {
  const method = methodOfCode(chosen);
  if (method?.type !== 'cards' && method?.type !== 'cards_upapi') return chosen;
  const { savedCode, type } = method;
  const isOffered = offered.some(({ code }) => code === savedCode);
  return isOffered && cardToPayWith(cards, type) ? savedCode : chosen;
}

/** Whether the shopper has to type the security code of a saved card. */
export const needsSecurityCode = ({ settings }: CardState, type: CardType, card: SavedCard) =>
  type === 'cards' ? !!card.token_details.mada : settings.cvv_check;

/** Whether all card details that the method needs are complete. */
export function isCardReady(cards: CardState, type?: PaymentType) {
  if (type !== 'cards' && type !== 'cards_upapi') return true;
  const card = cardToPayWith(cards, type);
  if (card) return cards.hasSecurityCode || !needsSecurityCode(cards, type, card);
  return !!newCardOf(cards, type)?.lastDigits;
}
