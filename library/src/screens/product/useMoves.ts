import { useMemo } from 'react';
import type { ProductVariant } from '../../domain/product/detail';
import { useFocus, useNavigation } from '../../navigation';
import { onBackButton } from '../../platform/backButton';
import { openWebAddress } from '../../services/links';
import { openProduct } from '../../services/product';

/** Where the page leads. All of it opens above the page, so that the way back leads through it. */
export function useMoves(linkedFrom: number) {
  const navigation = useNavigation();
  // The header's arrow goes back through linked products, the phone's button leaves them all.
  useFocus(() =>
    onBackButton(() => {
      if (linkedFrom) navigation.pop(linkedFrom + 1);
      return linkedFrom > 0;
    }),
  );
  return useMemo(() => {
    const { push } = navigation;
    return {
      openBasket: () => navigation.navigate('Basket'),
      openOther: (product: { sku: string }) => openProduct(product, navigation, linkedFrom + 1),
      openOffer: (url: string) => push('ProductListPage', { url }),
      openOfferPage: (address: string) => openWebAddress(address, { push, navigate: push }),
      openPictures: ({ detailImages }: ProductVariant, selectedIndex: number) =>
        push('ProductImageCarousel', { imageArray: detailImages, selectedIndex }),
      openHomeDelivery: (sku: string) => push('HomeDeliveryPage', { sku }),
      openStores: (product: ProductVariant) =>
        push('PdpClickCollectPage', { fullImageURL: product.teaserImages[0]?.url ?? '', pdpData: product }),
    };
  }, [navigation, linkedFrom]);
}
