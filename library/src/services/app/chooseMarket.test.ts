import { MARKET_CONFIG } from '../../domain/markets';
import { addToBag } from '../../services/basket/add';
import { removeLine } from '../../services/basket/removal';
import { addMarketConfig } from '../../state/app';
import { getCartItems, isCartLoading } from '../../state/basket/cart';
import { getTakenOut } from '../../state/basket/page';
import { startWorkflows } from '../../state/engine';
import { getUserToken } from '../../state/login';
import { getSelectedMarket } from '../../state/selection';
import { restored, store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { chooseMarket } from './chooseMarket';

startWorkflows([basketWatchers]);

test('after a change of market a removed product is still deleted from the cart of the former market', async () => {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig(MARKET_CONFIG));
  chooseMarket('are');
  const { sku } = products.find(({ stock, promotion }) => stock > 20 && !promotion)!;
  await addToBag(sku);
  await vi.waitFor(() => expect(isCartLoading()).toBe(false));
  const [added] = await sandbox.received('/items');

  removeLine(getCartItems()[0]);
  chooseMarket('kwt');
  await vi.waitFor(async () => {
    const deletions = (await sandbox.received('/items/')).filter(({ method }) => method === 'DELETE');
    expect(deletions).toMatchObject([{ status: 200, headers: { market: added.headers.market } }]);
  });
  expect([getCartItems(), getTakenOut()]).toEqual([[], []]);
});

test('choosing a market keeps the session when the stored market code is damaged', () => {
  const items = getCartItems();
  store.dispatch(
    restored({ SelectionReducer: { selectedCountryStore: 'ar' }, LoginReducer: { userToken: 'token' } }),
  );
  chooseMarket('are');
  expect([getUserToken(), getCartItems(), getSelectedMarket()]).toEqual(['token', items, 'are']);
});
