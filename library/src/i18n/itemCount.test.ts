import { expect, test } from 'vitest';
import { i18n } from '.';
import { brandTranslationsAr } from '../../../src/dictionaries/ar';
import { brandTranslationsEn } from '../../../src/dictionaries/en';
import { itemCount, showItems } from './itemCount';

i18n.translations = { en: brandTranslationsEn, ar: brandTranslationsAr };

test.each([
  [0, '0 Item', '0 منتج', 'SHOW 0 ITEMS', 'عرض 0 منتج'],
  [1, '1 Item', 'منتج واحد', 'SHOW 1 ITEM', 'عرض منتج واحد'],
  [2, '2 Items', 'منتجان', 'SHOW 2 ITEMS', 'عرض منتجين'],
  [3, '3 Items', '3 منتجات', 'SHOW 3 ITEMS', 'عرض 3 منتجات'],
  [10, '10 Items', '10 منتجات', 'SHOW 10 ITEMS', 'عرض 10 منتجات'],
  [11, '11 Items', '11 منتجًا', 'SHOW 11 ITEMS', 'عرض 11 منتجًا'],
  [100, '100 Items', '100 منتج', 'SHOW 100 ITEMS', 'عرض 100 منتج'],
  [202, '202 Items', '202 منتج', 'SHOW 202 ITEMS', 'عرض 202 منتج'],
  [766, '766 Items', '766 منتجًا', 'SHOW 766 ITEMS', 'عرض 766 منتجًا'],
  [1103, '1103 Items', '1103 منتجات', 'SHOW 1103 ITEMS', 'عرض 1103 منتجات'],
])(
  '%i products are "%s" in English and "%s" in Arabic, and on a button "%s" and "%s"',
  (count, english, arabic, englishButton, arabicButton) => {
    i18n.locale = 'en';
    expect([itemCount(count), showItems(count)]).toEqual([english, englishButton]);
    i18n.locale = 'ar';
    expect([itemCount(count), showItems(count)]).toEqual([arabic, arabicButton]);
  },
);
