import { useListing } from 'brisalde/components/products/useListing';
import type { ListedProduct, Offer } from 'brisalde/domain/listing/products';
import { useNavigation, useParams } from 'brisalde/navigation';
import { AddToCartActions } from 'brisalde/state/basket';
import { useAppDispatch } from 'brisalde/state/hooks';
import { useMemo } from 'react';

/** Whoever opens a list says where it comes from. */
export interface ListParams {
  url: string;
  isFromSecureCheckout: boolean;
  isFromOrderConfirmation: boolean;
}

export function useProductList(url: string) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { isFromSecureCheckout, isFromOrderConfirmation } = useParams<ListParams>();
  const list = useListing({ url });
  const { id } = list;
  const { title = '', subCategories = [] } = list.listing?.about ?? {};

  const operations = useMemo(() => {
    const openList = (address: string) => navigation.push('ProductListPage', { url: address });
    return {
      openProduct: (product: ListedProduct, _index: number) =>
        navigation.navigate('ProductDetailsPage', { ...product }),
      openOffer: ({ deeplink }: Offer) => deeplink && openList(deeplink),
      addToBag: ({ sku }: ListedProduct) =>
        void dispatch(AddToCartActions({ selectedVarient: { sku }, qty: 1 })),
      openCategory: ({ deeplink }: { deeplink: string }) => openList(deeplink),
      openFilters: () => navigation.navigate('PLPFilter', { id }),
      openSearch: () => navigation.navigate('SearchListPage'),
    };
  }, [dispatch, navigation, id]);

  function goBack() {
    if (isFromOrderConfirmation) return navigation.navigate('Discover');
    navigation.goBack();
    if (isFromSecureCheckout) navigation.navigate('SinglePageCheckout');
  }

  return { list, title, subCategories, goBack, ...operations };
}
