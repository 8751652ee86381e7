import { expect, test } from 'vitest';
import { i18n, t, textOf } from '.';

i18n.translations = {
  en: { greeting: 'Hello %{name}', only_english: 'Only English', joined: 'and' },
  ar: { greeting: 'أهلاً %{name}', joined: '' },
};

test.each([
  ['greeting', { name: 'Layla' }, 'أهلاً Layla'],
  ['greeting', { name: 'Layla', locale: 'en' as const }, 'Hello Layla'],
  ['greeting', {}, 'أهلاً %{name}'],
  ['joined', {}, ''],
  ['only_english', {}, 'Only English'],
  ['never_written', {}, 'Never written'],
  ['addNewAddress', {}, 'Add new address'],
  ['USD', {}, 'USD'],
])('the key %s with the values %o gives the text "%s"', (key, values, text) => {
  i18n.locale = 'ar';
  expect(textOf(key, values)).toBe(text);
});

test("a misspelt key doesn't compile, and at run time the text is made from its words", () => {
  // @ts-expect-error: no dictionary has it.
  expect(t('shopping_baskett')).toBe('Shopping baskett');
});
