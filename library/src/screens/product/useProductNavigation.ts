import type { ProductVariant } from '../../domain/product/detail';
import { useBackButton, useNavigation } from '../../navigation';
import { openWebAddress } from '../../services/links';
import { openProduct } from '../../services/product';

/** The navigation of the page. Everything opens above it, so that the shopper can go back to it. */
export function useProductNavigation(linkedFrom: number) {
  const navigation = useNavigation();
  // The header's arrow goes back through linked products one by one, the phone's back button closes them all.
  useBackButton(() => navigation.pop(linkedFrom + 1), linkedFrom > 0);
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
}
