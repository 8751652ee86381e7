import type { MarketConfig } from '../markets';
import { numberOrText, either, flag, json, list, needed, or, record, text, type RecordOf } from '../read';
import { digitsOf, toWesternDigits } from '../validation';
import type { PaymentType } from './methods';

/** The two card services. Each one stores its own cards, and expects a new card in a format of its own. */
export type CardType = Extract<PaymentType, 'cards' | 'cards_upapi'>;

/** A card as the shopper types it. The app keeps it in memory only, in the form and in the payment that uses it. */
export interface TypedCard {
  number: string;
  /** "MM/YY" */
  expiry: string;
  code: string;
  /** Whether the shop saves the card for the next order. */
  shouldSave: boolean;
}

/** How the card numbers of each brand begin. The first match counts. */
const BRANDS = {
  jcb: /^(?:2131|1800|35)/,
  amex: /^3[47]/,
  diners: /^3(?:0[0-59]|[689])/,
  visa: /^4/,
  master: /^(?:5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720|5[06789])/,
  discover: /^(?:6011|65|64[4-9]|62212[6-9]|6221[3-9]|622[2-8]|6229[01]|62292[0-5])/,
  maestro: /^6/,
};
type Brand = keyof typeof BRANDS | 'mada' | 'unknown';

export function getCreditDebitCardBrand(number: string): Brand {
  const digits = digitsOf(number);
  const names = Object.keys(BRANDS) as (keyof typeof BRANDS)[];
  return names.find((name) => BRANDS[name].test(digits)) ?? 'unknown';
}

/** Whether a list has the card's first six digits. They distinguish a country's debit cards from other cards. */
const isAmong = (bins: number[] = [], number: string) => {
  const digits = digitsOf(number);
  return digits.length >= 6 && bins.includes(Number(digits.slice(0, 6)));
};

type Market = Pick<MarketConfig, 'market_name' | 'card_bins' | 'mada' | 'available_cards'>;

/** Whether a number is that of a debit card from Kuwait or Qatar. These cards have a payment method of their own. */
export const isBinAvailable = (number: string, { market_name, card_bins }: Market) =>
  ['KWT', 'QAT'].includes(market_name ?? '') && isAmong(card_bins, number);

export const isMadaCard = (number: string, { mada }: Market) => isAmong(mada?.card_prefix, number);

/** Whether the last digit, which is a check digit, fits the others. This finds nearly every typing mistake. */
export function valid_credit_card(number: string) {
  if (/[^0-9-\s]/.test(number)) return false;
  const sum = [...digitsOf(number)].reverse().reduce((before, digit, place) => {
    const value = Number(digit) * (place % 2 ? 2 : 1);
    return before + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

const DIGITS: Partial<Record<Brand, number>> = { amex: 15, diners: 14 };
/** The length of a card number with the blanks between its groups. */
export const cardNumberLengthOf = (brand?: Brand) => ((brand && DIGITS[brand]) ?? 16) + 3;
export const codeLengthOf = (brand?: Brand) => (brand === 'amex' ? 4 : 3);

/** For each brand, the dictionary key of its name, and the codes that the shop uses for it. */
const KINDS = [
  { brand: 'diners', name: 'diners_club', codes: ['DN', 'Diners Club International'] },
  { brand: 'master', name: 'master_card', codes: ['MC', 'Mastercard'] },
  { brand: 'visa', name: 'visa_card', codes: ['VI', 'Visa'] },
  { brand: 'amex', name: 'american_express', codes: ['AE', 'AM', 'AMERICAN EXPRESS'] },
  { brand: 'jcb', name: 'jcb_card', codes: ['JCB'] },
  { brand: 'mada', name: 'mada_card', codes: ['MADA'] },
] as const;
const kindOfCode = (code: string) => KINDS.find(({ codes }) => (codes as readonly string[]).includes(code));

/** The card brands that the market accepts. Its configuration can name them by any of their codes. */
export const acceptedBrands = ({ available_cards = [] }: Market) => [
  ...new Set(available_cards.map((name) => kindOfCode(name)?.brand ?? name)),
];

/** The brand of a number; undefined if the market does not accept it. */
function acceptedBrand(number: string, market: Market) {
  const taken = acceptedBrands(market);
  const brand =
    taken.includes('mada') && isMadaCard(number, market) ? 'mada' : getCreditDebitCardBrand(number);
  return taken.includes(brand) ? brand : undefined;
}

/**
 * The text of the expiry field after a change. The slash after the month is added automatically, and a second one that
 * the shopper types is dropped. If the slash was deleted, it comes back in place of the next digit. Four digits without a
 * slash are a whole expiry that was inserted at once.
 */
export function typedExpiry(input: string, before: string) {
  const typed = toWesternDigits(input)
    .replace(/[^\d/]/g, '')
    .replace('//', '/');
  if (/^\d{4}$/.test(typed)) return `${typed.slice(0, 2)}/${typed.slice(2)}`;
  const month = typed.slice(0, 2);
  // The third digit was typed before the slash had reached the field.
  if (/^\d{3}$/.test(typed) && before === `${month}/`) return before + typed[2];
  const rest = typed.slice(3);
  if ((month + rest).includes('/')) {
    const digits = typed.replace('/', '');
    return `${digits.slice(0, 2)}/${digits.slice(2, 5)}`;
  }
  return typed.length < 2 || typed.length < before.length ? typed : `${month}/${rest}`;
}

/** A card is valid until the end of its month. */
export function isExpiryValid(expiry: string, now = new Date()) {
  const [, month, year] = /^(\d\d)\/(\d\d)$/.exec(expiry)?.map(Number) ?? [];
  if (!month || month > 12) return false;
  const thisYear = now.getFullYear() % 100;
  return year > thisYear || (year === thisYear && month > now.getMonth());
}

/** Which parts of a card are complete and valid. */
export function validateCard({ number, expiry, code }: TypedCard, market: Market, now?: Date) {
  const brand = acceptedBrand(number, market);
  const isNumberValid = !!brand && number.length === cardNumberLengthOf(brand) && valid_credit_card(number);
  const isDateValid = isExpiryValid(expiry, now);
  const isCodeValid = code.length === codeLengthOf(brand);
  return {
    brand,
    isNumberValid,
    isExpiryValid: isDateValid,
    isCodeValid,
    isComplete: isNumberValid && isDateValid && isCodeValid,
  };
}

/** Who pays with a new card. For a guest, the newer card service needs the number of the cart. */
interface Payer {
  isGuest: boolean;
  cartId?: number | string;
  /** The card was typed in the window that opens from the list of saved cards. */
  isFromList?: boolean;
}

/** The body of the request with a new card, in the format of its card service. */
export function cardTokenPayload(type: CardType, card: TypedCard, payer: Payer) {
  const { isGuest, cartId, isFromList: newCardFromModel = false } = payer;
  const number = digitsOf(card.number);
  const [month, year] = card.expiry.split('/');
  const isKept = card.shouldSave && !isGuest;
  if (type === 'cards') {
    const kept = isKept && { udf3: 'storeInVaultOnSuccess' };
    return { number, expiryMonth: month, expiryYear: year, cvv: card.code, newCardFromModel, ...kept };
  }
  return {
    type: 'card',
    number,
    expiry_month: month,
    expiry_year: year,
    cvv: card.code,
    newCardFromModel,
    ...(isKept && { is_active_payment_token_enabler: true }),
    ...(isGuest && { cartId }),
  };
}

const details = record({
  type: text,
  bin: text,
  maskedCC: text,
  expirationDate: text,
  /** True or any text for a Saudi debit card. */
  mada: either(flag, (input) => !!text(input) || undefined),
});

const savedCardFields = {
  public_hash: needed(text),
  customer_id: needed(numberOrText),
  payment_method_code: text,
  token_details: needed(json(details)),
  gateway_token: text,
  created_at: or(text, ''),
  expires_at: text,
};
/** A card that the shop has saved for the shopper, with the data to recognise it and to pay with it. */
export type SavedCard = RecordOf<typeof savedCardFields>;
export const savedCards = record({ items: or(list(record(savedCardFields)), []) });

export const kindOf = ({ token_details: { type = '', mada: isMada } }: SavedCard) =>
  kindOfCode(isMada ? 'MADA' : type);

/** A card number of which only the last digits are shown. */
export const hiddenNumber = (lastDigits = '') => `**** **** **** ${lastDigits}`;

/** The number of a saved card, as far as it may be shown. */
export function maskedNumber(card: SavedCard) {
  const { bin, maskedCC = '' } = card.token_details;
  if (kindOf(card)?.brand === 'amex') return `**** ****** ${maskedCC}`;
  return `${bin ? `${bin.slice(0, 2)} ` : '**'}** **** **** ${maskedCC}`;
}

/** The month always has two digits. */
export const savedExpiry = ({ token_details: { expirationDate = '' } }: SavedCard) =>
  expirationDate.replace(/^(\d)\//, '0$1/');
