import nodeModule from 'node:module';
import { beforeEach, vi } from 'vitest';
import { settingsIn } from './metro/checkSettings';

// Removes the settings of the shell, so that modules use those of development.
for (const name of settingsIn(process.env)) delete process.env[name];

type Entries = Record<string, string>;

/** A `localStorage` for tests. Each test starts with an empty one. */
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

type Loaders = Record<string, (module: { exports: unknown }) => void>;
const { _extensions: loaders } = nodeModule as unknown as { _extensions: Loaders };
// In the app an imported picture is a URL. Here it is only the file's extension.
for (const kind of ['.png', '.jpg']) loaders[kind] = (module) => void (module.exports = kind);

/** Never reports a size, because Node has no layout. */
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** As in the builds for shoppers. */
Object.assign(globalThis, { __DEV__: false });

/** Milliseconds for which tests wait for something. Vitest's own default, one second, is too short on a busy machine. */
const timeout = 10_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (callback, options = { timeout }) => waitFor(callback, options);
vi.waitUntil = (callback, options = { timeout }) => waitUntil(callback, options);
