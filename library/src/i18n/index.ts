import { isRTL } from '../platform/direction';

export type Language = 'en' | 'ar';
export type Dictionary = Readonly<Record<string, string>>;
type Values = Record<string, string | number | undefined> & { locale?: Language };

/** The texts of the brand app: its English dictionary declares itself here, so that a misspelt key doesn't compile. */
export interface Texts {}
export type TextKey = keyof Texts;

/** "free_delivery" and "freeDelivery" read as "Free delivery". */
function words(key: string) {
  const text = key
    .replace(/[_-]+/g, ' ')
    .replace(/([a-z])([A-Z])/g, (_, end, start) => `${end} ${start.toLowerCase()}`);
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** The language and the texts of the app. Ask for them when drawing, never while a module loads. */
export const i18n = {
  locale: (isRTL ? 'ar' : 'en') as Language,
  translations: { en: {}, ar: {} } as Record<Language, Dictionary>,
};

/**
 * The text of a key that comes as data, such as the currency code of an order. Every key gives a text: a missing
 * one shows its English, else words made from the key.
 */
export function textOf(key: string, { locale = i18n.locale, ...values }: Values = {}) {
  const { translations } = i18n;
  const text = translations[locale][key] ?? translations.en[key] ?? words(key);
  return text.replace(/%\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));
}

/** The text of a key that the code names. */
export const t: (key: TextKey, values?: Values) => string = textOf;
