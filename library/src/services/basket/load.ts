import { fetchCartData, hasCartFailed, hasCartLoaded, isCartLoading } from '../../state/basket/cart';
import { store, until } from '../../state/store';
import { reportBasket } from './reports';

/** Waits for the running load of the cart, which may supersede the caller's, and returns whether this shopper's is there. */
export const awaitCartLoad = () =>
  until(() => !isCartLoading()).then(() => hasCartLoaded() && !hasCartFailed());

let loads = 0;

export async function reloadCart() {
  const load = ++loads;
  store.dispatch(fetchCartData());
  const isLoaded = await awaitCartLoad();
  if (isLoaded && load === loads) reportBasket();
  return isLoaded;
}
