import { useState } from 'react';
import { useFocusEffect, useNavigation } from '../../../navigation';
import { whenReviewedProductsLoaded } from '../../../services/reviews/myReviews';
import { reportWriting } from '../../../services/reviews/reports';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';
import { hasReviewed, isGuestUser } from '../../../state/login';
import { wantedReview, wantReview } from '../../../state/reviews/posts';

/**
 * Opens and closes the list of a product's reviews and the form for a new one. The page can have been opened with another SKU
 * of the product, such as that of a shade.
 */
export function useProductReviews(sku: string, skuOfPage = sku) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isReviewed = useAppSelector(hasReviewed(sku));
  const [opened, open] = useState<'list' | 'form'>();

  /** Opens the form. Guests sign in first and come back to it. */
  function write() {
    if (hasReviewed(sku)()) return;
    if (isGuestUser()) {
      open(undefined);
      const from = 'ProductDetailsPage';
      navigation.push('Login', { from, redirectData: { from, sku: skuOfPage } });
    } else {
      open('form');
      reportWriting(sku);
    }
  }

  useFocusEffect(() => {
    if (wantedReview() !== skuOfPage) return undefined;
    dispatch(wantReview(undefined));
    let isInFront = true;
    void whenReviewedProductsLoaded().then(() => isInFront && write());
    return () => {
      isInFront = false;
    };
  });

  return { opened, isReviewed, write, openList: () => open('list'), close: () => open(undefined) };
}
export type ProductReviews = ReturnType<typeof useProductReviews>;
