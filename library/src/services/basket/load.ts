import { fetchCartData, hasCartFailed, hasCartLoaded, isCartLoading } from '../../state/basket/cart';
import { store, until } from '../../state/store';
import { forgetShownAdditions } from './additions';
import { reportBasket } from './reports';

/** Waits until the cart has loaded, perhaps by a newer load than the caller's. Resolves with whether that succeeded. */
export const waitForCartLoad = () =>
  until(() => !isCartLoading()).then(() => hasCartLoaded() && !hasCartFailed());

let loads = 0;

export async function reloadCart() {
  const load = ++loads;
  store.dispatch(fetchCartData());
  const isLoaded = await waitForCartLoad();
  if (isLoaded) forgetShownAdditions();
  if (isLoaded && load === loads) reportBasket();
  return isLoaded;
}
