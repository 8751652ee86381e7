import { useCallback, useEffect } from 'react';
import type { Load } from '../../components/Loaded';
import type { ProductDetail } from '../../domain/product/detail';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { fetchProductDetails, getProduct } from '../../state/product';

/** Loads a product and follows what becomes known of it. */
export function useProduct(sku: string, onError?: (failure: unknown) => void): Load<ProductDetail> {
  const dispatch = useAppDispatch();
  const { detail, hasFailed = false } = useAppSelector(getProduct(sku)) ?? {};
  const load = useCallback(
    () => void dispatch(fetchProductDetails({ productSKU: sku, onError })),
    [dispatch, sku, onError],
  );
  useEffect(load, [load]);
  return { content: detail, isLoading: !detail && !hasFailed, hasFailed, load };
}
