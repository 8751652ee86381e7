import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { marketRecord } from '../../../../sandbox/markets';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { addMarketConfig } from '../../state/app';
import { setCartData } from '../../state/basket/cart';
import { getSelectedStore } from '../../state/selection';
import { store } from '../../state/store';
import { useBasketVideo } from './useBasketVideo';

test('the film waits until the shopper opens the basket, if products are added on another page', async () => {
  store.dispatch(addMarketConfig({ sau: marketRecord('sau', '') }));
  store.dispatch(getSelectedStore('sau'));
  let show = () => {};
  const on = (event: string, listener: () => void) => {
    if (event === 'focus') show = listener;
    return () => {};
  };
  const navigation = { isFocused: () => false, on };
  const films: unknown[] = [];
  function Page() {
    films.push(useBasketVideo().film);
    return null;
  }
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation: navigation as never, route: { name: 'Basket', params: {} } }}>
        <Page />
      </ScreenProvider>
    </Provider>,
  );
  await vi.waitFor(() => expect(films).toHaveLength(1));
  const line = { item_id: 1, quote_id: '1', sku: '1', qty: 1, price: 1, itemData: {} };
  store.dispatch(setCartData({ cartId: 1, items: [line] }));
  await vi.waitFor(() => expect(films).toHaveLength(2));
  expect(films).toEqual([undefined, undefined]);
  show();
  await vi.waitFor(() => expect(films.at(-1)).toMatch(/mp4/));
});
