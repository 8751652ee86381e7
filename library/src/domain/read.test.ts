import { expect, test } from 'vitest';
import { customerAddress } from './account/customer';
import {
  always,
  amount,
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
  ['a number is a text, too', text, 7, '7'],
  ['and a text a number', number, '1,012.50', 1012.5],
  ['a price stays as it came', numeric, '12.500', '12.500'],
  ['words are no price', numeric, 'free', undefined],
  ['nor is nothing', number, ' ', undefined],
  ['an id can be a word', amount, 'a7', 'a7'],
  ['a number that is none', amount, NaN, undefined],
  ['an empty text is a missing one', text, '', undefined],
  ['and so is a blank one', text, ' ', undefined],
  ['and an empty id', amount, '', undefined],
  ['some texts may be empty', anyText, '', ''],
  ['but not missing', anyText, null, undefined],
  ['ones and noughts are flags', flag, 0, false],
  ['also as a text', flag, '1', true],
  ['and so are the words', flag, 'false', false],
  ['other texts are not', flag, 'yes', undefined],
  ['the second reader tries what the first refuses', size, '38', 38],
  [
    'a record has only what it names',
    line,
    { sku: 'a', qty: null, gift: 'no', more: 1 },
    { sku: 'a', qty: 1 },
  ],
  ['and is nothing without what it needs', line, { sku: '', qty: 2 }, undefined],
  ['a list is no record', line, [], undefined],
  ['a list leaves out what is of no use', list(line), [null, 'a', { sku: 'b' }], [{ sku: 'b', qty: 1 }]],
  ['entries do, too', entries(number), { a: 1, b: 'x' }, { a: 1 }],
  [
    'what goes back to the shop keeps empty texts',
    customerAddress,
    { lastname: '', street: ['', '2'] },
    { lastname: '', street: ['', '2'] },
  ],
  ['some records are always there', always({ a: or(text, ''), b: text }), 'nothing', { a: '' }],
  ['JSON', json(list(number)), '[1]', [1]],
  ['HTML in its place', json(text), '<html>', undefined],
])('%s', (_, reader, input, read) => expect(reader(input)).toEqual(read));
