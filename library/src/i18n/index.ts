import { isRTL } from '../platform/direction';

export type Language = 'en' | 'ar';
export type Dictionary = Readonly<Record<string, string>>;
type Values = Record<string, string | number | undefined> & { locale?: Language };

/** "free_delivery" and "freeDelivery" read as "Free delivery". */
function words(key: string) {
  const text = key.replace(/[_-]+/g, ' ').replace(/([a-z])([A-Z])/g, '$1 $2');
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}

/** The one translator of the app. Ask it when drawing, never while a module loads. */
export const i18n = {
  locale: (isRTL ? 'ar' : 'en') as Language,
  translations: { en: {}, ar: {} } as Record<Language, Dictionary>,
  t,
};

/** Every key gives a text: a missing one shows its English, else words made from the key. */
export function t(key: string, { locale = i18n.locale, ...values }: Values = {}) {
  const { translations } = i18n;
  const text = translations[locale][key] ?? translations.en[key] ?? words(key);
  return text.replace(/%\{(\w+)\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));
}
