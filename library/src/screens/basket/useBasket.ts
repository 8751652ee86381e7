import { useMemo } from 'react';
import type { Load } from '../../components/Loaded';
import type { CartLineItem } from '../../domain/basket/cart';
import { isTooMuch } from '../../domain/basket/lines';
import { useFocus, useNavigation } from '../../navigation';
import { reloadCart } from '../../services/basketChanges';
import { openProduct } from '../../services/products';
import {
  getAddedTo,
  getCartItems,
  getCartTotal,
  hasCartFailed,
  hasCartLoaded,
  isCartLoading,
} from '../../state/basket';
import { getChosenQuantities, getTakenOut } from '../../state/basketPage';
import { useAppSelector } from '../../state/hooks';

/** The lines as the shopper wants them, be the shop still to answer or not. */
function useLines() {
  const items = useAppSelector(getCartItems);
  const addedTo = useAppSelector(getAddedTo);
  const chosen = useAppSelector(getChosenQuantities);
  const takenOut = useAppSelector(getTakenOut);
  return useMemo(
    () =>
      items
        .filter(({ item_id }) => !takenOut.includes(item_id))
        .map((line) => ({ ...line, qty: chosen[line.item_id] ?? addedTo[line.item_id] ?? line.qty })),
    [items, addedTo, chosen, takenOut],
  );
}

export function useBasket() {
  const navigation = useNavigation();
  const items = useAppSelector(getCartItems);
  const lines = useLines();
  const isLoading = useAppSelector(isCartLoading);
  const hasLoaded = useAppSelector(hasCartLoaded);
  const load: Load<CartLineItem[]> = {
    content: items,
    isLoading: isLoading && !hasLoaded,
    hasFailed: useAppSelector(hasCartFailed),
    load: () => void reloadCart(),
  };
  useFocus(load.load);

  return {
    load,
    isReloading: isLoading,
    lines,
    totals: useAppSelector(getCartTotal),
    mayCheckOut: !lines.some(isTooMuch),
    openLine: ({ sku, itemData }: CartLineItem) => openProduct({ ...itemData, sku }, navigation),
    goShopping: () => navigation.navigate('Discover'),
    checkOut: () => navigation.navigate('SinglePageCheckout'),
  };
}
