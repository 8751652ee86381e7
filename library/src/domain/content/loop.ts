/** The number of copies before the first and after the last item of an endless row. */
const COPIES = 2;

export const withCopies = <Item>(items: Item[]) =>
  items.length < 2 ? items : [...items.slice(-COPIES), ...items, ...items.slice(0, COPIES)];

/** The index of the item on a page of the endless row. */
export const itemAt = (page: number, count: number) => (count < 2 ? 0 : (page - COPIES + count) % count);

/** The page of an item, not of its copies. */
export const pageOf = (item: number, count: number) => (count < 2 ? 0 : item + COPIES);
