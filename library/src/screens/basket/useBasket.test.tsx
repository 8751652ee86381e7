import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { showcase } from '../../../../sandbox/catalogue/showcase';
import { connectSandbox } from '../../../../sandbox/connect';
import { marketRecord } from '../../../../sandbox/markets';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider, type Navigation } from '../../navigation';
import { addToBag } from '../../services/basket/add';
import { reloadCart, waitForCartLoad } from '../../services/basket/load';
import { addMarketConfig } from '../../state/app';
import { cartLoadEnded, fetchCartData, isAdding } from '../../state/basket/cart';
import { startWorkflows } from '../../state/engine';
import { loginSuccess } from '../../state/login';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { basketWatchers } from '../../workflows/basket/cart';
import { useBasket } from './useBasket';

startWorkflows([basketWatchers]);

const screen = { navigation: {} as Navigation, route: { name: 'Basket', params: {} } };

function openBasket() {
  let basket: ReturnType<typeof useBasket>;
  function Host() {
    basket = useBasket();
    return null;
  }
  renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={screen}>
        <Host />
      </ScreenProvider>
    </Provider>,
  );
  return basket!;
}

/** Whether the page of an empty basket shows that it is loading, and whether it says that the last load has failed. */
function shown() {
  const { isLoading, hasFailed } = openBasket().load;
  return [isLoading, hasFailed];
}

test('"Try again" shows that an empty basket is loading, even if an earlier load had succeeded', () => {
  store.dispatch(cartLoadEnded(true));
  store.dispatch(cartLoadEnded(false));
  expect(shown()).toEqual([false, true]);
  store.dispatch(fetchCartData());
  expect(shown()).toEqual([true, true]);
});

function openShop() {
  const sandbox = connectSandbox();
  store.dispatch(addMarketConfig({ are: marketRecord('are', '') }));
  store.dispatch(getSelectedStore('are'));
  return sandbox;
}

test("a basket isn't shown as empty while its first product is being added", async () => {
  const sandbox = openShop();
  await sandbox.overrideResponse({ path: '/items$', delay: 200 });
  const added = addToBag(showcase.plain.sku);
  await reloadCart();
  expect(shown()).toEqual([true, false]);
  await added;
});

async function fillBasket() {
  const sandbox = openShop();
  await addToBag(showcase.plain.sku);
  await waitForCartLoad();
  return sandbox;
}

test("a guest who has signed in can't change the lines until they are merged into the customer's cart", async () => {
  const sandbox = await fillBasket();
  const userToken = await sandbox.signIn();
  store.dispatch(loginSuccess({ userToken, id: 1, details: { email: '' }, isSocialSignIn: false }));
  const merged = reloadCart();
  const lines = [{ sku: showcase.plain.sku }];
  expect(openBasket()).toMatchObject({ isMerging: true, lines });
  await merged;
  expect(openBasket()).toMatchObject({ isMerging: false, lines });
});

test('the lines are shown after five seconds, even if another product is still being added', async () => {
  const sandbox = await fillBasket();
  await sandbox.overrideResponse({ path: '/items$', delay: 60_000 });
  void addToBag(showcase.pair.sku);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  let basket: ReturnType<typeof useBasket> | undefined;
  function Page() {
    basket = useBasket();
    return null;
  }
  const navigation = { isFocused: () => true, on: () => () => {} } as never;
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ ...screen, navigation }}>
        <Page />
      </ScreenProvider>
    </Provider>,
  );
  await vi.waitFor(() => expect(basket?.showsSkeleton).toBe(true));
  await vi.advanceTimersByTimeAsync(5000);
  await vi.waitFor(() => expect(basket?.showsSkeleton).toBe(false));
  expect(isAdding()).toBe(true);
});
