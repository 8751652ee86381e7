import { shallowEqual } from 'react-redux';
import { decrypt, encrypt } from '../platform/cipher';
import { storage } from '../platform/storage';
import { MyAccountReducer } from './account';
import { AppReducer } from './app';
import { CartReducer, ProductDetailReducer } from './basket';
import { FavouriteReducer } from './favourites';
import { DiscoverReducer } from './home';
import { LoginReducer } from './login';
import { SelectionReducer } from './selection';
import { restored, store } from './store';

const WRITE_AFTER = 300;

const whole = [
  AppReducer,
  LoginReducer,
  SelectionReducer,
  MyAccountReducer,
  CartReducer,
  ProductDetailReducer,
  FavouriteReducer,
];
const ofHome = DiscoverReducer(({ discoverdata, trendingSearchData }) => ({
  discoverdata,
  trendingSearchData,
}));

/** What the next start needs, slice by slice. */
const toKeep = (): Record<string, object> => ({
  ...Object.fromEntries(whole.map((slice) => [slice.sliceName, slice()])),
  [DiscoverReducer.sliceName]: ofHome(),
});

const entryOf = (name: string) => `root.${name}`;

/** What stands on the device. */
let written: Record<string, object> = {};
let timer: ReturnType<typeof setTimeout> | undefined;
let secret: string | undefined;
let writing = Promise.resolve();

async function read(name: string, passphrase: string): Promise<[string, object][]> {
  try {
    const stored = await storage.get(entryOf(name));
    return stored ? [[name, JSON.parse(await decrypt(stored, passphrase))]] : [];
  } catch {
    // An entry that cannot be read is as good as none: the slice starts anew.
    return [];
  }
}

async function writeChanges(passphrase: string) {
  const kept = toKeep();
  const changed = Object.keys(kept).filter((name) => !shallowEqual(kept[name], written[name]));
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
    Promise.all(Object.keys(toKeep()).map((name) => read(name, passphrase))),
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
