import { useRef } from 'react';
import type { Load } from '../../components/Loaded';
import { useReconnect } from '../../components/useReconnect';
import type { CartLineItem } from '../../domain/basket/cart';
import { useFocusEffect, useNavigation } from '../../navigation';
import { renewCheckout } from '../../services/checkout/open';
import { syncIfDeliverable } from '../../services/checkout/sync';
import { openProduct } from '../../services/product';
import { getCartItems, hasCartFailed, hasUnloadedChanges, isCartLoading } from '../../state/basket/cart';
import { waitForOrder } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';

/** Reloads the bag when the shopper returns from a product or an offer, and when the network is back. */
export function useCheckoutReload(opening: Load<true>) {
  const navigation = useNavigation();
  const isBagOutdated = useAppSelector(hasUnloadedChanges);
  const hasFailed = useAppSelector((root) => hasCartFailed(root) && !isCartLoading(root));
  async function renew() {
    if (!opening.content) return opening.load();
    await waitForOrder();
    if (getCartItems().length) await renewCheckout();
  }
  const isShopping = useRef(false);
  useFocusEffect(() => {
    if (isShopping.current) void renew();
    isShopping.current = false;
  });
  useReconnect(() => void renew());
  // Declared outside the returned object, so that React Compiler memoises each function: the list gets them as props.
  function openLine({ sku, itemData }: Pick<CartLineItem, 'sku' | 'itemData'>) {
    isShopping.current = true;
    openProduct({ ...itemData, sku }, navigation);
  }
  function openOffer(url: string) {
    isShopping.current = true;
    navigation.push('ProductListPage', { url });
  }
  return {
    /** The page doesn't show yet what was added to the bag or changed in it. */
    isBagOutdated,
    /** These products could not be loaded. */
    hasBagFailed: isBagOutdated && hasFailed,
    tryAgain: () => void (isBagOutdated ? renew() : syncIfDeliverable()),
    openLine,
    openOffer,
  };
}
