import { expect, test } from 'vitest';
import { itemAt, withCopies, pageOf } from './loop';

test.each(['a', 'ab', 'abc', 'abcde'])(
  'in an endless row of the items %s, each page is matched to its item and back',
  (letters) => {
    const items = [...letters];
    const pages = withCopies(items);
    expect(pages.map((_, page) => items[itemAt(page, items.length)])).toEqual(pages);
    expect(items.map((_, item) => pages[pageOf(item, items.length)])).toEqual(items);
  },
);
