import { expect, test } from 'vitest';
import { capitalizeFirstLetter } from './texts';

test.each([
  ["WOMEN'S FRAGRANCE", "Women's Fragrance"],
  ["o'neil-smith", "O'Neil-Smith"],
  ["l'oréal paris", "L'Oréal Paris"],
  ['élodie & co (new)', 'Élodie & Co (New)'],
  ['العناية بالبشرة', 'العناية بالبشرة'],
  [undefined, ''],
])('%s is shown as %s', (text, shown) => {
  expect(capitalizeFirstLetter(text)).toBe(shown);
});
