import { expect, test } from 'vitest';
import type { TextKey } from 'brisalde/i18n';
import { libraryTexts } from 'brisalde/i18n/libraryTexts';
import { brandTranslationsAr as ar } from './ar';
import { brandTranslationsEn as en } from './en';

const placeholders = (text: string) => (text.match(/%\{\w+\}/g) ?? []).sort();
const keysWhere = (holds: (key: TextKey) => boolean) => (Object.keys(en) as TextKey[]).filter(holds);

test('both languages have the same keys and the same placeholders', () => {
  expect(Object.keys(ar).sort()).toEqual(Object.keys(en).sort());
  expect(keysWhere((key) => String(placeholders(en[key])) !== String(placeholders(ar[key])))).toEqual([]);
});

test('no Arabic text is empty, and the only empty English texts are parts that Arabic sentences need', () => {
  expect(keysWhere((key) => !ar[key].trim())).toEqual([]);
  expect(keysWhere((key) => !en[key].trim()).sort()).toEqual(
    ['point_pre', 'remove_text_1', 'spend_1', 'spend_2', 'spend_3', 'spend_4'].sort(),
  );
});

test('Arabic texts are Arabic, apart from names and the codes of the back end', () => {
  const names = /%\{\w+\}|Apple Pay|Face ID|ORVI ZOVE/g;
  expect(keysWhere((key) => /[a-z]+ [a-z]+/i.test(ar[key].replace(names, '')))).toEqual([]);

  const untranslated = keysWhere((key) => !/\p{Script=Arabic}/u.test(ar[key]));
  expect(untranslated.filter((key) => !key.endsWith('_state_value'))).toEqual(['DHS', 'apple_pay']);
  expect(untranslated.filter((key) => ar[key] !== en[key])).toEqual([]);
});

test.each([
  [
    'no-break spaces around the e-mail address',
    ar.the_email_address_email_is_not_valid,
    /\u00A0%\{email\} \u00A0/,
  ],
  ['Arabic zeros abbreviate the dinar', ar.KWD, /^\u062F\u0660\u0643\u0660$/],
  ['Arabic zeros abbreviate the dirham', ar.AED, /^\u062F\u0660\u0625\u0660$/],
  ['an Arabic percent sign follows the word', ar.slp_your_search, /\u066A '%\{searchText\}'/],
  ['zero-width space', ar.signup_join_orvi_to_earn, /\.\u200B$/],
  ['zero-width space', en.orvi_member_collects_points, /\.\u200B$/],
  ['ellipsis and a blank before the link', en.apple_sign_in_note, /\u2026 $/],
  ['typographic apostrophe', en.not_saved, /haven\u2019t/],
  ['a blank after the percent sign', en.customer_recommended, /^ of/],
  ['a line break in a narrow button', en.purchase_limit_caps, /^QUANTITY\nLIMIT REACHED$/],
])('a text keeps its special characters (%s): %s', (_, text, form) => expect(text).toMatch(form));

test.each([en, ar])('texts that screens search or compare have the expected wording', (texts) => {
  expect(texts.did_not_receive_otp).toContain(texts.resend_otp);
  expect(texts.by_pressing_submit_agree).toContain(texts.orvi_terms_condition);
  expect(texts.all_orders_state).toBe(texts.all_orders);
  expect(texts.description).not.toBe(texts.size_and_fit);
});

test.each([
  ['English', en, libraryTexts.en],
  ['Arabic', ar, libraryTexts.ar],
])(
  "the %s texts of the library name no brand and have the same placeholders as the app's",
  (_, texts, changes) => {
    const all: Record<TextKey, string> = { ...texts, ...changes };
    expect(keysWhere((key) => /Mirel|ميريل/i.test(all[key]))).toEqual([]);
    expect(keysWhere((key) => String(placeholders(all[key])) !== String(placeholders(texts[key])))).toEqual(
      [],
    );
  },
);
