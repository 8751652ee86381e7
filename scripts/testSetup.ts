import { beforeEach } from 'vitest';

type Entries = Record<string, string>;

/** A browser's storage, as far as the app uses it. Each test starts with an empty one. */
const operations = {
  getItem(this: Entries, key: string) {
    return this[key] ?? null;
  },
  setItem(this: Entries, key: string, value: string) {
    this[key] = value;
  },
  removeItem(this: Entries, key: string) {
    delete this[key];
  },
};

const empty = () => {
  globalThis.localStorage = Object.create(operations);
};
empty();
beforeEach(empty);
