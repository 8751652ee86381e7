import { expect, test } from 'vitest';
import { itemAt, looped, pageOf } from './loop';

test.each(['a', 'ab', 'abc', 'abcde'])('every page of %s shows the item it says', (letters) => {
  const items = [...letters];
  const pages = looped(items);
  expect(pages.map((_, page) => items[itemAt(page, items.length)])).toEqual(pages);
  expect(items.map((_, item) => pages[pageOf(item, items.length)])).toEqual(items);
});
