import { arabicDigits } from '../domain/texts';
import { isRTL } from '../platform/direction';

export type Language = 'en' | 'ar';
export type Dictionary = Readonly<Record<string, string>>;
type Values = Record<string, string | number | undefined> & { locale?: Language };

/**
 * The keys of the brand app's English dictionary, which extends this interface, so that a misspelt key
 * doesn't compile.
 */
export interface Texts {}
export type TextKey = keyof Texts;

/** Converts "free_delivery" and "freeDelivery" to "Free delivery". */
function words(key: string) {
  const text = key
    .replace(/[_-]+/g, ' ')
    .replace(/([a-z])([A-Z])/g, (_, end, start) => `${end} ${start.toLowerCase()}`);
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** The language and the texts of the app. Read them while rendering, not while a module loads. */
export const i18n = {
  locale: (isRTL ? 'ar' : 'en') as Language,
  translations: { en: {}, ar: {} } as Record<Language, Dictionary>,
};

/**
 * The text of a key that is only known at run time, such as the currency code of an order. Falls back to the
 * English text, then to words made from the key.
 */
export function textOf(key: string, { locale = i18n.locale, ...values }: Values = {}) {
  const { translations } = i18n;
  const text = translations[locale][key] ?? translations.en[key] ?? words(key);
  return text.replace(/%\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));
}

/** The text of a key that is known at compile time. */
export const t: (key: TextKey, values?: Values) => string = textOf;

/** A number or a text in the digits of the app's language. */
export const localDigits = (value: number | string) =>
  i18n.locale === 'ar' ? arabicDigits(`${value}`) : `${value}`;
