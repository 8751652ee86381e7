import { expect, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { addMarketConfig } from '../../state/app';
import { fetchCartData, getCartTotal, isCartLoading, setCartTotal } from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { isCartCurrent } from './current';

startWorkflows([basketWatchers]);

const customer = 'layla@example.com';
const { plain, buyTwoGetOne } = showcase;

test('a cart is current until another device or the shop changes its lines or its prices', async () => {
  const sandbox = connectSandbox();
  const fill = (...lines: { sku: string; qty: number }[]) =>
    fetch('/_sandbox/carts', { method: 'POST', body: JSON.stringify({ customer, lines }) });
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: customer }, isSocialSignIn: false }));
  const load = async () => {
    store.dispatch(fetchCartData());
    await vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);
  };

  await fill({ sku: plain.sku, qty: 1 });
  await load();
  expect(await isCartCurrent()).toBe(true);

  const shown = getCartTotal()!;
  store.dispatch(setCartTotal({ ...shown, base_grand_total: shown.base_grand_total - 1 }));
  expect(await isCartCurrent()).toBe(false);

  await fill({ sku: plain.sku, qty: 1 }, { sku: buyTwoGetOne.sku, qty: 1 });
  expect(await isCartCurrent()).toBe(false);
  await load();
  expect(await isCartCurrent()).toBe(true);

  await sandbox.overrideResponse({ path: 'totals', status: 500, times: 1 });
  await expect(isCartCurrent()).rejects.toThrow();
});
