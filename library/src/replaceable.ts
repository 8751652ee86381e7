/**
 * A table whose entries a brand can replace once, before the first screen is drawn. Read entries while
 * rendering, not while a module loads, to get the replaced ones.
 */
export function replaceable<Entries extends object>(entries: Entries) {
  const table: Entries & { replace(changes: Partial<Entries>): void } = {
    ...entries,
    replace: (changes) => void Object.assign(table, changes),
  };
  return table;
}
