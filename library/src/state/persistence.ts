import { shallowEqual } from 'react-redux';
import { onAppState } from '../platform/appState';
import { decrypt, encrypt } from '../platform/cipher';
import { IS_BROWSER } from '../platform/device';
import { setPassphrase } from '../platform/encryptedStorage';
import { report } from '../platform/failures';
import { pause } from '../platform/pause';
import { restartApp } from '../platform/restart';
import { onOtherTab, storage } from '../platform/storage';
import { MyAccountReducer } from './account';
import { AppReducer } from './app';
import { CartReducer, ProductDetailReducer } from './basket/cart';
import { FavouriteReducer } from './favourites';
import { DiscoverReducer } from './home';
import { getCustomerId, LoginReducer } from './login';
import { OrviMemberReducer } from './loyalty/member';
import { SelectionReducer } from './selection';
import { restored, store } from './store';

type Slices = Record<string, object>;

/**
 * The slices that hold what the shopper did. They can't be requested again, so a browser writes each change at once: when a
 * tab is closed, there is no time left to encrypt them. A phone gives the app this time when it goes to the background.
 */
const getShopperSlices = (): Slices => ({
  [LoginReducer.sliceName]: LoginReducer(),
  [SelectionReducer.sliceName]: SelectionReducer(),
  [MyAccountReducer.sliceName]: MyAccountReducer(),
  [CartReducer.sliceName]: CartReducer(),
  [ProductDetailReducer.sliceName]: ProductDetailReducer(),
  [FavouriteReducer.sliceName]: FavouriteReducer(),
  [OrviMemberReducer.sliceName]: OrviMemberReducer(),
});

const getStoredHome = DiscoverReducer(({ discoverdata, trendingSearchData }) => ({
  discoverdata,
  trendingSearchData,
}));

/** All slices that the next start needs. Data from the back end is large, so it isn't written with each change. */
const getStoredSlices = (): Slices => ({
  ...getShopperSlices(),
  [AppReducer.sliceName]: AppReducer(),
  [DiscoverReducer.sliceName]: getStoredHome(),
});
/** Milliseconds for which changes are collected before they are written: adding one product changes the bag several times. */
const WRITE_DELAY = IS_BROWSER ? 300 : 1000;

const entryOf = (name: string) => `root.${name}`;

/** The slices as last written to the device. */
const written: Slices = {};
let timer: ReturnType<typeof setTimeout> | undefined;
let secret: string | undefined;
let steps = Promise.resolve();
/** Runs the steps one after the other, so that the last change is written last. */
const enqueue = (step: () => Promise<void>) => (steps = steps.then(step).catch(report));

async function read(name: string, passphrase: string): Promise<[string, object][]> {
  try {
    const stored = await storage.get(entryOf(name));
    return stored ? [[name, JSON.parse(await decrypt(stored, passphrase))]] : [];
  } catch {
    // An entry that can't be decrypted or parsed counts as missing: the slice starts with its initial state.
    return [];
  }
}

async function write(slices: Slices, passphrase: string) {
  const changed = Object.keys(slices).filter((name) => !shallowEqual(slices[name], written[name]));
  for (const name of changed) written[name] = slices[name];
  try {
    const entries = changed.map(async (name) => [
      entryOf(name),
      await encrypt(JSON.stringify(slices[name]), passphrase),
    ]);
    await storage.setAll(Object.fromEntries(await Promise.all(entries)));
  } catch {
    for (const name of changed) delete written[name]; // The next write includes them again.
  }
}

const keep = (slices: () => Slices) =>
  enqueue(async () => {
    if (secret) await write(slices(), secret);
  });

/** Writes all changed slices without waiting for more changes: before a restart, and when the app goes to the background. */
export function flushState() {
  clearTimeout(timer);
  timer = undefined;
  return keep(getStoredSlices);
}

function followStore() {
  let before = getShopperSlices();
  store.subscribe(() => {
    if (IS_BROWSER) {
      const now = getShopperSlices();
      if (!shallowEqual(now, before)) void keep(getShopperSlices);
      before = now;
    }
    timer ??= setTimeout(() => void flushState(), WRITE_DELAY);
  });
  onAppState((state) => {
    if (state === 'background') void flushState();
  });
}

/**
 * Follows what the shopper does in other tabs of the browser, so that this one doesn't overwrite it with
 * older state.
 */
const followOtherTabs = (passphrase: string) =>
  onOtherTab((entry) => {
    const name = Object.keys(getShopperSlices()).find((each) => entryOf(each) === entry);
    if (!name) return;
    void enqueue(async () => {
      const customer = getCustomerId();
      store.dispatch(restored(Object.fromEntries(await read(name, passphrase))));
      written[name] = getShopperSlices()[name];
      // The customer has signed out in the other tab. The pages of this tab, and slices that aren't stored, still contain
      // this customer's orders.
      if (customer && getCustomerId() !== customer) restartApp();
    });
  });

async function restore(passphrase: string) {
  const entries = await Promise.all(Object.keys(getStoredSlices()).map((name) => read(name, passphrase)));
  store.dispatch(restored(Object.fromEntries(entries.flat())));
  Object.assign(written, getStoredSlices());
  secret = passphrase;
  followStore();
  followOtherTabs(passphrase);
}

/**
 * Restores the stored slices and writes their changes from then on. When the device takes longer than `timeOut`, the app
 * starts without them, and nothing is written before they are restored.
 */
export async function restoreState(passphrase: string, timeOut = 4000) {
  setPassphrase(passphrase);
  await Promise.race([restore(passphrase), pause(timeOut)]);
}
