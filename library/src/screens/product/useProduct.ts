import { useCallback, useEffect, useState } from 'react';
import type { Load } from '../../components/Loaded';
import type { ProductDetail } from '../../domain/product/detail';
import { useFocusEffect } from '../../navigation';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { fetchProductDetails, getProduct } from '../../state/product';

export function useProduct(sku: string): Load<ProductDetail> & { failure?: { status?: number } } {
  const dispatch = useAppDispatch();
  const { detail, failure: lastFailure } = useAppSelector(getProduct(sku)) ?? {};
  // The first render still finds the failure of an earlier visit in the store.
  const [earlierFailure] = useState(lastFailure);
  const failure = lastFailure === earlierFailure ? undefined : lastFailure;
  const load = useCallback(() => void dispatch(fetchProductDetails({ productSKU: sku })), [dispatch, sku]);
  useEffect(load, [load]);
  // The Redux store keeps only the products opened last. This one may be gone when the shopper returns from many others.
  useFocusEffect(() => {
    if (!getProduct(sku)()) load();
  });
  return { content: detail, isLoading: !detail && !failure, hasFailed: !!failure, load, failure };
}
