import type { Text } from './types';

// The English names are CSS colour names: filters paint a dot in that colour.
const families: Record<string, string> = {
  Red: 'أحمر',
  Pink: 'وردي',
  Orange: 'برتقالي',
  Brown: 'بني',
  Beige: 'بيج',
  Purple: 'بنفسجي',
  Black: 'أسود',
  Blue: 'أزرق',
  Green: 'أخضر',
  Gold: 'ذهبي',
  Gray: 'رمادي',
};

type Row = [en: string, ar: string, swatch: string, family: string];

// prettier-ignore
const rows: Record<string, Row[]> = {
  lips: [
    ['Rose Petal', 'بتلة الورد', '#c8566b', 'Pink'], ['Desert Rose', 'وردة الصحراء', '#b4605c', 'Pink'],
    ['Terracotta', 'تيراكوتا', '#a6492f', 'Brown'], ['Cherry', 'كرز', '#9b1b30', 'Red'],
    ['Ruby', 'ياقوت', '#b8152c', 'Red'], ['Peony', 'فاوانيا', '#d96a8b', 'Pink'],
    ['Coral Reef', 'شعاب المرجان', '#e2654f', 'Orange'], ['Cinnamon', 'قرفة', '#8d4a34', 'Brown'],
    ['Mocha', 'موكا', '#6f3f35', 'Brown'], ['Plum', 'برقوق', '#6d2745', 'Purple'],
    ['Mulberry', 'توت', '#85294f', 'Purple'], ['Sand Dune', 'كثبان الرمل', '#c58a72', 'Beige'],
    ['Apricot', 'مشمش', '#dd8560', 'Orange'], ['Pomegranate', 'رمان', '#a11d3a', 'Red'],
  ],
  skin: [
    ['Porcelain', 'بورسلين', '#f3dcc8', 'Beige'], ['Ivory', 'عاجي', '#efd3b8', 'Beige'],
    ['Shell', 'صدفي', '#e8c5a4', 'Beige'], ['Sand', 'رملي', '#deb48d', 'Beige'],
    ['Honey', 'عسلي', '#cf9d70', 'Beige'], ['Almond', 'لوزي', '#bd8757', 'Brown'],
    ['Caramel', 'كراميل', '#a66f43', 'Brown'], ['Chestnut', 'كستنائي', '#855232', 'Brown'],
    ['Cocoa', 'كاكاو', '#633b26', 'Brown'], ['Espresso', 'إسبريسو', '#452a1e', 'Brown'],
  ],
  cheeks: [
    ['Blossom', 'زهرة', '#e79aa0', 'Pink'], ['Peach', 'خوخ', '#eda283', 'Orange'],
    ['Rosewood', 'خشب الورد', '#b96a68', 'Pink'], ['Wild Berry', 'توت بري', '#b24e6a', 'Pink'],
    ['Mauve', 'موف', '#b27f92', 'Purple'], ['Sunset', 'غروب', '#d9765a', 'Orange'],
  ],
  glow: [
    ['Pearl', 'لؤلؤي', '#eedfd2', 'Beige'], ['Golden Sand', 'رمال ذهبية', '#e4bf8b', 'Gold'],
    ['Rose Gold', 'ذهبي وردي', '#e3b1a0', 'Pink'], ['Bronze', 'برونزي', '#b98350', 'Brown'],
  ],
  lines: [
    ['Black', 'أسود', '#1c1a1c', 'Black'], ['Brown', 'بني', '#4a3025', 'Brown'],
    ['Navy', 'كحلي', '#1f2b4d', 'Blue'], ['Emerald', 'زمردي', '#1d5b49', 'Green'],
    ['Plum', 'برقوق', '#5a2541', 'Purple'], ['Bronze', 'برونزي', '#7a5530', 'Brown'],
  ],
  lids: [
    ['Desert Sunset', 'غروب الصحراء', '#b5623f', 'Orange'], ['Rose Garden', 'حديقة الورد', '#b86f7c', 'Pink'],
    ['Smoky Night', 'ليلة ضبابية', '#55505c', 'Gray'], ['Spice Market', 'سوق التوابل', '#94552f', 'Brown'],
    ['Violet Dusk', 'غسق بنفسجي', '#74587f', 'Purple'], ['Oasis', 'واحة', '#5b7a62', 'Green'],
  ],
  brows: [
    ['Blonde', 'أشقر', '#a98458', 'Beige'], ['Taupe', 'بني رمادي', '#86705c', 'Gray'],
    ['Chestnut', 'كستنائي', '#6b452f', 'Brown'], ['Dark Brown', 'بني داكن', '#3f2a21', 'Brown'],
  ],
  nails: [
    ['Medjool', 'مجدول', '#7d3b2c', 'Brown'], ['Cotton Blush', 'وردي قطني', '#f0cfc9', 'Pink'],
    ['Signal Red', 'أحمر صريح', '#c4161f', 'Red'], ['Bougainvillea', 'جهنمية', '#c72a6b', 'Pink'],
    ['Midnight Blue', 'أزرق منتصف الليل', '#1d2a57', 'Blue'], ['Pistachio', 'فستق', '#a9bf8a', 'Green'],
    ['Lilac', 'ليلك', '#bda6cf', 'Purple'], ['Tangerine', 'يوسفي', '#ee7a35', 'Orange'],
    ['Oat Milk', 'حليب الشوفان', '#e8dac6', 'Beige'], ['Garnet', 'عقيق', '#6b1526', 'Red'],
    ['Pewter', 'رمادي معدني', '#83858c', 'Gray'], ['Old Gold', 'ذهب عتيق', '#b99145', 'Gold'],
  ],
  hair: [
    ['Natural Black', 'أسود طبيعي', '#1d1816', 'Black'], ['Dark Brown', 'بني داكن', '#3a2419', 'Brown'],
    ['Chestnut', 'كستنائي', '#6a3c25', 'Brown'], ['Copper', 'نحاسي', '#a4512a', 'Orange'],
    ['Golden Blonde', 'أشقر ذهبي', '#c59a5b', 'Gold'], ['Ash Blonde', 'أشقر رمادي', '#b7a184', 'Beige'],
  ],
};

interface Shade {
  label: Text;
  swatch: string;
  family: Text;
}

export const shades = Object.fromEntries(
  Object.entries(rows).map(([name, colours]) => [
    name,
    colours.map(([en, ar, swatch, family]): Shade => ({
      label: { en, ar },
      swatch,
      family: { en: family, ar: families[family] },
    })),
  ]),
);
