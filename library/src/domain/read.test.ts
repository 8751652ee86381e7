import { expect, test } from 'vitest';
import { customerAddress } from './account/customer';
import {
  always,
  numberOrText,
  anyText,
  either,
  entries,
  flag,
  json,
  list,
  needed,
  number,
  numeric,
  oneOf,
  or,
  record,
  text,
  type Reader,
} from './read';

const line = record({ sku: needed(text), qty: or(number, 1), gift: flag });
const size = either(oneOf('S', 'M'), number);

test.each<[string, Reader<unknown>, unknown, unknown]>([
  ['a number is read as a text', text, 7, '7'],
  ['a text with separators is read as a number', number, '1,012.50', 1012.5],
  ['an amount stays as it was sent', numeric, '12.500', '12.500'],
  ["a word can't be read as an amount", numeric, 'free', undefined],
  ["a blank text can't be read as a number", number, ' ', undefined],
  ['an id can be a word', numberOrText, 'a7', 'a7'],
  ["NaN can't be read as an id or an amount", numberOrText, NaN, undefined],
  ['an empty text counts as missing', text, '', undefined],
  ['a blank text counts as missing', text, ' ', undefined],
  ['an empty id counts as missing', numberOrText, '', undefined],
  ['a text that may be empty stays empty', anyText, '', ''],
  ['null counts as missing, even where a text may be empty', anyText, null, undefined],
  ['0 is read as a flag', flag, 0, false],
  ['the text "1" is read as a flag', flag, '1', true],
  ['the text "false" is read as a flag', flag, 'false', false],
  ["other texts can't be read as a flag", flag, 'yes', undefined],
  ["the second reader is used if the first can't read the value", size, '38', 38],
  [
    'a record has only its named fields, with default values for missing ones',
    line,
    { sku: 'a', qty: null, gift: 'no', more: 1 },
    { sku: 'a', qty: 1 },
  ],
  ["a record without a needed field can't be read", line, { sku: '', qty: 2 }, undefined],
  ["a list can't be read as a record", line, [], undefined],
  [
    "a list leaves out items that can't be read",
    list(line),
    [null, 'a', { sku: 'b' }],
    [{ sku: 'b', qty: 1 }],
  ],
  ["a map leaves out values that can't be read", entries(number), { a: 1, b: 'x' }, { a: 1 }],
  [
    'an address, which is sent back to the shop, keeps empty texts',
    customerAddress,
    { lastname: '', street: ['', '2'] },
    { lastname: '', street: ['', '2'] },
  ],
  [
    'a record that always exists gets default values',
    always({ a: or(text, ''), b: text }),
    'nothing',
    { a: '' },
  ],
  ['a JSON text is parsed', json(list(number)), '[1]', [1]],
  ["HTML can't be read as JSON", json(text), '<html>', undefined],
])('%s', (_, reader, input, read) => expect(reader(input)).toEqual(read));
