import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { products } from '../../../../sandbox/catalogue';
import { connectSandbox } from '../../../../sandbox/connect';
import { mount } from '../../../../scripts/mount';
import { ScreenProvider } from '../../navigation';
import { favouriteAdded } from '../../state/favourites';
import { store } from '../../state/store';
import { useFavourites } from './useFavourites';

test('a new favourite is at the top of a long list that was open before', async () => {
  connectSandbox();
  const add = (sku: string) => store.dispatch(favouriteAdded({ sku }));
  const skus = products.slice(0, 12).map(({ sku }) => sku);
  skus.forEach(add);
  let comeBack = () => {};
  const navigation = {
    isFocused: () => true,
    on(event: string, listener: () => void) {
      if (event === 'focus') comeBack = listener;
      return () => {};
    },
  };
  let page!: ReturnType<typeof useFavourites>;
  function Favourites() {
    page = useFavourites();
    return null;
  }
  mount(
    <Provider store={store}>
      <ScreenProvider value={{ navigation: navigation as never, route: { name: '', params: {} } }}>
        <Favourites />
      </ScreenProvider>
    </Provider>,
  );
  const hasOnTop = (sku: string) => vi.waitFor(() => expect(page.load.content?.[0].skus).toContain(sku));
  await hasOnTop(skus[11]);
  await vi.waitFor(() => expect(page.load.isLoading).toBe(false));
  add(products[20].sku);
  comeBack();
  await hasOnTop(products[20].sku);
});
