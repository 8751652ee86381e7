import type { CartLineItem } from '../../domain/basket/cart';
import { useNavigation } from '../../navigation';
import { openWebAddress } from '../../services/links';
import { openProduct } from '../../services/product';

/** Opens other pages above the basket, so that the back button returns to it. */
export function useBasketNavigation() {
  const navigation = useNavigation();
  const { push } = navigation;
  return {
    openLine: ({ sku, itemData }: CartLineItem) => openProduct({ ...itemData, sku }, navigation),
    openOther: (product: { sku?: string }) => openProduct(product, navigation),
    openOffer: (url: string) => push('ProductListPage', { url }),
    openOfferPage: (address: string) => openWebAddress(address, { push, navigate: push }),
  };
}
