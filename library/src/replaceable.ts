/**
 * A table whose entries a brand may change once, before the first screen is drawn.
 * Readers look entries up when they draw, so a changed entry holds everywhere.
 */
export function replaceable<Entries extends object>(entries: Entries) {
  const table: Entries & { replace(changes: Partial<Entries>): void } = {
    ...entries,
    replace: (changes) => void Object.assign(table, changes),
  };
  return table;
}
