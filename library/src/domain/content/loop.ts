/** How many items stand again before the first and after the last, so that a row seems to have no end. */
const COPIES = 2;

export const looped = <Item>(items: Item[]) =>
  items.length < 2 ? items : [...items.slice(-COPIES), ...items, ...items.slice(0, COPIES)];

/** The item that a page of the looped row shows. */
export const itemAt = (page: number, count: number) => (count < 2 ? 0 : (page - COPIES + count) % count);

/** The page of an item itself, not of a copy. */
export const pageOf = (item: number, count: number) => (count < 2 ? 0 : item + COPIES);
