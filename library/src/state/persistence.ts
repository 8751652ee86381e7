import { shallowEqual } from 'react-redux';
import { decrypt, encrypt } from '../platform/cipher';
import { storage } from '../platform/storage';
import { keptOf, persistedSlices, type SliceName } from '.';
import { restored, store } from './store';

const WRITE_AFTER = 300;

const entryOf = (name: SliceName) => `root.${name}`;

/** What stands on the device, slice by slice. */
let written: Partial<Record<SliceName, object>> = {};
let timer: ReturnType<typeof setTimeout> | undefined;
let secret: string | undefined;
let writing = Promise.resolve();

async function read(name: SliceName, passphrase: string): Promise<[SliceName, unknown][]> {
  try {
    const stored = await storage.get(entryOf(name));
    return stored ? [[name, JSON.parse(await decrypt(stored, passphrase))]] : [];
  } catch {
    // An entry that cannot be read is as good as none: the slice starts anew.
    return [];
  }
}

function toKeep() {
  const state = store.getState();
  return Object.fromEntries(persistedSlices.map((name) => [name, keptOf(name, state)]));
}

async function writeChanges(passphrase: string) {
  const kept = toKeep();
  const changed = persistedSlices.filter((name) => !shallowEqual(kept[name], written[name]));
  written = kept;
  await Promise.all(
    changed.map(async (name) =>
      storage.set(entryOf(name), await encrypt(JSON.stringify(kept[name]), passphrase)),
    ),
  );
}

/** Writes what has changed at once: before a restart, and when the app leaves the front. */
export function flushState() {
  clearTimeout(timer);
  timer = undefined;
  if (secret) {
    const passphrase = secret;
    writing = writing
      .then(() => writeChanges(passphrase))
      .catch(() => {
        written = {}; // The next write tries everything again.
      });
  }
  return writing;
}

/**
 * Brings the stored slices back and keeps them from then on.
 * When the device takes longer than `patience`, the app starts without them and writes nothing over them.
 */
export async function restoreState(passphrase: string, patience = 4000) {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience));
  const entries = await Promise.race([
    Promise.all(persistedSlices.map((name) => read(name, passphrase))),
    late,
  ]);
  if (!entries) return;
  store.dispatch(restored(Object.fromEntries(entries.flat())));
  written = toKeep();
  secret = passphrase;
  store.subscribe(() => {
    timer ??= setTimeout(() => void flushState(), WRITE_AFTER);
  });
}
