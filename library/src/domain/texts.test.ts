import { expect, test } from 'vitest';
import { capitaliseWords, capitalizeFirstLetter, isFoundIn, withSignsInPlace } from './texts';

test.each([
  ["WOMEN'S FRAGRANCE", "Women's Fragrance"],
  ["o'neil-smith", "O'Neil-Smith"],
  ["l'oréal paris", "L'Oréal Paris"],
  ['élodie & co (new)', 'Élodie & Co (New)'],
  ['العناية بالبشرة', 'العناية بالبشرة'],
  [undefined, ''],
])('the words of %s are capitalised: %s', (text, shown) => {
  expect(capitalizeFirstLetter(text)).toBe(shown);
});

test('words get a capital letter, and keep those that they have', () =>
  expect(capitaliseWords('BB & CC creams (2N1 anti-age)')).toBe('BB & CC Creams (2N1 Anti-Age)'));

test.each([
  ['الأحمدي', 'الاحمدي'],
  ['السالمية', 'السالميه'],
  ['مصطفى كامل', 'مصطفي'],
  ['Al Nahda 2', 'nahda ٢'],
])('%s is found by the search for %s', (text, search) => expect(isFoundIn(text, search)).toBe(true));

test.each([
  ['واقي شمس SPF 50+ خفيف', 'واقي شمس SPF <50+> خفيف'],
  ['+3 المزيد', '<+3> المزيد'],
  ['كريم Mirel™ لليدين', 'كريم <Mirel™> لليدين'],
])('direction marks keep the sign in "%s" beside its word or number', (text, marked) => {
  expect(withSignsInPlace(text)).toBe(`\u200f${marked.replace(/[<>]/g, '\u200e')}`);
});

test.each(['SPF 50+', 'Mirel™ كريم', 'راسلنا: a+b@example.com', 'خصم 20% عند شراء 2'])(
  'the text "%s" gets no direction marks',
  (text) => expect(withSignsInPlace(text)).toBe(text),
);
