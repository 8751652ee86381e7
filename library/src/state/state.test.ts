import { expect, test, vi } from 'vitest';
import { cmsBlock } from '../domain/content/blocks';
import { MARKET_CONFIG } from '../domain/markets';
import { addMarketSpecificConfig, AppReducer, setAlgoliaVersion } from './app';
import { ProductDetailReducer } from './basket/cart';
import { LoginReducer } from './login';
import { SelectionReducer } from './selection';
import { doLogout, setEnv } from './session';
import { restored, rootReducer } from './store';

const { are, kwt } = MARKET_CONFIG;
const slices = [AppReducer, SelectionReducer, LoginReducer, ProductDetailReducer];
/** The initial state of each slice. */
const fresh = Object.fromEntries(slices.map((slice) => [slice.sliceName, slice()]));
const busy = rootReducer(
  {},
  restored({
    AppReducer: { ENV: 'prod', MARKET_CONFIG: { are, kwt, isEventEnabled: false } },
    SelectionReducer: { selectedCountryStore: 'kwt' },
    LoginReducer: {
      userToken: 'token',
      email: 'layla@example.com',
      isFaceIdEnable: true,
      isSocialSignIn: true,
    },
    ProductDetailReducer: { loggedIncreateCartId: { data: 7 } },
  }),
);

test.each([
  ['a sign-out', doLogout(), { isFirstTimeLogin: true, isSocialSignIn: true }, 'prod'],
  [
    'another environment',
    setEnv('uat'),
    { email: 'layla@example.com', isFaceIdEnable: true, isSocialSignIn: true },
    'uat',
  ],
])(
  '%s ends the session and removes the id of the cart, but keeps market and settings',
  (_, action, login, ENV) => {
    expect(rootReducer(busy, action)).toMatchObject({
      AppReducer: { ...busy.AppReducer, ENV },
      SelectionReducer: busy.SelectionReducer!,
      LoginReducer: { ...fresh.LoginReducer, ...login },
      ProductDetailReducer: fresh.ProductDetailReducer,
    });
    expect(rootReducer(busy, action).ProductDetailReducer).toEqual({});
  },
);

test("one market's configuration replaces those of all markets, not the general settings; `setAlgoliaVersion` ignores a market without configuration", () => {
  const after = rootReducer(busy, addMarketSpecificConfig(true, { kwt }));
  expect(AppReducer((app) => app.MARKET_CONFIG)(after)).toEqual({ kwt, isEventEnabled: false });
  expect(rootReducer(busy, setAlgoliaVersion('v2', 'egy'))).toBe(busy);
});

/** The store as another start of the app finds it on the same device. */
async function start() {
  vi.resetModules();
  const [{ store }, persistence, selection, home] = await Promise.all([
    import('./store'),
    import('./persistence'),
    import('./selection'),
    import('./home'),
  ]);
  return { store, ...persistence, ...selection, ...home };
}

test('the selected market survives a restart, and is encrypted differently each time it is stored', async () => {
  const first = await start();
  await first.restoreState('secret');
  const texts = [];
  for (const market of ['kwt', 'bhr', 'kwt']) {
    first.store.dispatch(first.getSelectedStore(market));
    await first.flushState();
    texts.push(localStorage.getItem('root.SelectionReducer'));
  }
  expect(texts.join()).not.toContain('kwt');
  expect(texts[0]).not.toBe(texts[2]);

  const second = await start();
  await second.restoreState('secret');
  expect(second.SelectionReducer().selectedCountryStore).toBe('kwt');
});

test('the blocks of the home page are stored, its error is not, and they are written only when they change', async () => {
  const page = [cmsBlock({ type: 'block', value: 'Hello' })];
  const first = await start();
  await first.restoreState('secret');
  first.store.dispatch(first.DiscoverSuccess(page));
  await first.flushState();
  const written = localStorage.getItem('root.DiscoverReducer');
  first.store.dispatch(first.DiscoverError({ status: 404, data: {} }));
  await first.flushState();
  expect(localStorage.getItem('root.DiscoverReducer')).toBe(written);

  const second = await start();
  const anew = second.DiscoverReducer();
  await second.restoreState('secret');
  expect(second.DiscoverReducer()).toEqual({ ...anew, discoverdata: page });
});

test("a damaged stored slice starts with its initial state, and one that hasn't been read in time isn't overwritten", async () => {
  localStorage.setItem('root.SelectionReducer', 'nonsense');
  const damaged = await start();
  await damaged.restoreState('secret');
  expect(damaged.SelectionReducer().selectedCountryStore).toBe('');

  const slow = await start();
  const { storage } = await import('../platform/storage');
  vi.spyOn(storage, 'get').mockReturnValue(new Promise(() => {}));
  await slow.restoreState('secret', 0);
  slow.store.dispatch(slow.getSelectedStore('egy'));
  await slow.flushState();
  expect(localStorage.getItem('root.SelectionReducer')).toBe('nonsense');
});

test('slices that are read after the time limit are still restored, and their later changes are stored', async () => {
  const first = await start();
  await first.restoreState('secret');
  first.store.dispatch(first.getSelectedStore('kwt'));
  await first.flushState();

  const slow = await start();
  const { storage } = await import('../platform/storage');
  const read = storage.get;
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  vi.spyOn(storage, 'get').mockImplementation((key) => late.then(() => read(key)));
  await slow.restoreState('secret', 0);
  expect(slow.SelectionReducer().selectedCountryStore).toBe('');
  answer();
  await vi.waitFor(() => expect(slow.SelectionReducer().selectedCountryStore).toBe('kwt'));

  const before = localStorage.getItem('root.SelectionReducer');
  slow.store.dispatch(slow.getSelectedStore('egy'));
  await slow.flushState();
  expect(localStorage.getItem('root.SelectionReducer')).not.toBe(before);
});
