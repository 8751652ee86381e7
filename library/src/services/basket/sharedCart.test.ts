import { expect, test, vi } from 'vitest';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { t } from '../../i18n';
import { appNavigation } from '../../navigation';
import { openDialogs } from '../../platform/dialogs.web';
import { addMarketConfig } from '../../state/app';
import {
  fetchCartData,
  getCartCount,
  getGuestUserCartId,
  getGuestUserCartIdToken,
  isCartLoading,
} from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { addToBag } from './add';
import { mayBagGrow } from '../checkout/resumeAtStart';
import { openSharedCart } from './sharedCart';
import { showcase } from '../../../../sandbox/catalogue/showcase';

startWorkflows([basketWatchers]);

test("a shared cart replaces a guest's, and is merged into a customer's", async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  const navigate = vi.fn();
  appNavigation.replace({ navigate });
  const open = (code: string) =>
    openSharedCart(`https://shop.example/smart-agent-cart?code=${code}`, mayBagGrow);
  const ids = () => [getGuestUserCartId(), getGuestUserCartIdToken()?.id];
  const loaded = () => vi.waitFor(() => expect(isCartLoading()).toBe(false), 5000);

  await open('agent1');
  const shared = ids();
  expect(shared).toEqual([expect.any(String), expect.any(Number)]);
  expect(navigate.mock.calls).toEqual([['Basket']]);

  await open('agent1'); // A link works once.
  expect([ids(), navigate.mock.calls.length]).toEqual([shared, 1]);
  expect(openDialogs.get().map(({ message }) => message)).toEqual([t('kvx_link_already_used')]);

  await sandbox.order({ path: 'guest-carts', status: 500, times: 1 });
  await open('agent2');
  await loaded();
  expect([getCartCount() > 0, navigate.mock.calls.length]).toEqual([true, 2]);
  expect(ids()).toEqual([expect.not.stringMatching(`${shared[0]}`), expect.any(Number)]);

  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  store.dispatch(fetchCartData());
  await loaded();
  await addToBag(showcase.plain.sku);
  await loaded();
  const before = getCartCount();
  await sandbox.order({ path: 'cart-merge', status: 504, isLate: true, times: 1 });
  await open('agent3');
  await loaded();
  expect([navigate.mock.calls.length, getCartCount() > before]).toEqual([3, true]);
});
