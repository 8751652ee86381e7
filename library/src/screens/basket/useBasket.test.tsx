import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { ScreenProvider, type Navigation } from '../../navigation';
import { cartLoadEnded, fetchCartData } from '../../state/basket/cart';
import { store } from '../../state/store';
import { useBasket } from './useBasket';

const screen = { navigation: {} as Navigation, route: { name: 'Basket', params: {} } };

/** Whether the page of an empty basket shows that it is loading, and whether it says that the last load has failed. */
function shown() {
  let load: ReturnType<typeof useBasket>['load'];
  function Host() {
    ({ load } = useBasket());
    return null;
  }
  renderToStaticMarkup(
    <Provider store={store}>
      <ScreenProvider value={screen}>
        <Host />
      </ScreenProvider>
    </Provider>,
  );
  return [load!.isLoading, load!.hasFailed];
}

test('"Try again" shows that an empty basket is loading, even if an earlier load had succeeded', () => {
  store.dispatch(cartLoadEnded(true));
  store.dispatch(cartLoadEnded(false));
  expect(shown()).toEqual([false, true]);
  store.dispatch(fetchCartData());
  expect(shown()).toEqual([true, true]);
});
