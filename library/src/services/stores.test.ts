import { beforeEach, expect, test, vi } from 'vitest';
import { showcase } from '../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../sandbox/connect';
import { marketRecord } from '../../../sandbox/markets';
import { collectionFee } from '../domain/stores/collection';
import { MARKET_CODES, type MarketCode } from '../domain/markets';
import { addMarketConfig } from '../state/app';
import { getGuestUserCartId, loadGuestCartId, loadGuestCartIdToken } from '../state/basket/cart';
import { loginSuccess } from '../state/login';
import { getSelectedStore } from '../state/selection';
import { store } from '../state/store';
import { findCollectionStores, findStores } from './stores';

let sandbox: ReturnType<typeof connectSandbox>;
beforeEach(() => {
  sandbox = connectSandbox();
});

async function fillCart(market: MarketCode, sku: string, customer?: string) {
  store.dispatch(addMarketConfig({ [market]: marketRecord(market, '') }));
  store.dispatch(getSelectedStore(market));
  const body = JSON.stringify({ customer, lines: [{ sku, qty: 1 }], market });
  const headers = { 'content-type': 'application/json' };
  const answer = await fetch('/_sandbox/carts', { method: 'POST', headers, body });
  const { id, masked_quote_id: data } = await answer.json();
  if (customer) return;
  store.dispatch(loadGuestCartId({ data }));
  store.dispatch(loadGuestCartIdToken({ data: { id } }));
}

test.each(MARKET_CODES)(
  'in %s a guest can collect from stores for free, and from collection points, if there are any, for a fee',
  async (market) => {
    await fillCart(market, showcase.plain.sku);
    const { addressMap, features } = marketRecord(market, '');
    const stores = (await findCollectionStores(addressMap))!;
    expect(stores.length).toBeGreaterThan(3);
    for (const one of stores) {
      const fee = collectionFee(one);
      expect(one.pudo_service ? fee : fee === 0).toBeTruthy();
    }
    expect(stores.some(({ pudo_service }) => pudo_service)).toBe(!!features?.pudo);
  },
);

test('a guest finds stores although the number of their cart has not loaded yet', async () => {
  await fillCart('are', showcase.plain.sku);
  store.dispatch(loadGuestCartId({ data: getGuestUserCartId() })); // This deletes the number.
  expect(await findCollectionStores({ latitude: 25, longitude: 55 })).not.toEqual([]);
});

test("the request for a customer's stores has no cart id, and only one store has a scarce product", async () => {
  await fillCart('are', showcase.lastFew.sku, 'layla@example.com');
  const details = { email: 'layla@example.com' };
  store.dispatch(loginSuccess({ userToken: await sandbox.signIn(), id: 1, details, isSocialSignIn: false }));
  expect(await findCollectionStores({ latitude: 25, longitude: 55 })).toHaveLength(1);
  const [asked] = await sandbox.received('click-and-collect');
  expect(asked.path).toContain('/cart/mine/');
});

test('when no store can hand out the cart, the list is empty, but a failed request throws', async () => {
  await fillCart('are', showcase.oneCity.sku);
  const around = { latitude: 25, longitude: 55 };
  expect(await findCollectionStores(around)).toEqual([]);
  await sandbox.overrideResponse({ path: 'click-and-collect', status: 500 });
  await expect(findCollectionStores(around)).rejects.toThrow();
});

test("the stores that were found before are shown when they can't be requested again", async () => {
  const stores = await findStores();
  await sandbox.overrideResponse({ path: 'storeLocator', status: 500 });
  const show = vi.fn();
  await expect(findStores(false, show)).rejects.toThrow();
  expect(show.mock.calls).toEqual([[stores]]);
});
