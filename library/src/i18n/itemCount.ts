import { i18n, t } from '.';

/**
 * A number of products: "3 Items". In Arabic the number decides on the form of the noun, and 1 and 2 are words.
 * Hermes has no `Intl.PluralRules`.
 */
export function itemCount(count: number) {
  if (i18n.locale === 'en') return `${count} ${t(count > 1 ? 'items_bag_spc' : 'item_bag_spc')}`;
  if (count === 1) return t('one_item');
  if (count === 2) return t('two_items');
  const end = count % 100;
  return `${count} ${t(end < 3 ? 'item_bag_spc' : end < 11 ? 'items_bag_spc' : 'items_from_eleven')}`;
}

/** "SHOW 3 ITEMS", for a button. */
export function showItems(count: number) {
  const items =
    i18n.locale === 'en'
      ? `${count} ${t(count === 1 ? 'item1' : 'item')}`
      : count === 2
        ? t('two_items_shown')
        : itemCount(count);
  return `${t('show')} ${items}`;
}
