import { useCallback, useEffect, useMemo, useState } from 'react';
import { statusOf } from '../../api/call';
import { firstShade, previewOf, type ProductVariant } from '../../domain/product/detail';
import { listedProducts } from '../../domain/listing/products';
import { i18n } from '../../i18n';
import { useNavigation } from '../../navigation';
import { errorNavigation } from '../../services/errorNavigation';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { fetchProductDetails, getProduct } from '../../state/product';
import { useViewReport } from './useReports';

/** The product of an open page: what its opener knew of it, until the shop has told the rest. */
export function useProductPage(sku: string, item: unknown) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const known = useAppSelector(getProduct(sku));
  const product = known?.detail;
  const [shade, setShade] = useState<string>();

  const load = useCallback(
    () =>
      dispatch(
        fetchProductDetails({
          productSKU: sku,
          onError: (failure) => errorNavigation(`${statusOf(failure)}`, navigation),
        }),
      ),
    [dispatch, navigation, sku],
  );
  useEffect(() => void load(), [load]);
  useViewReport(product, !!known?.hasFailed);

  const preview = useMemo(() => listedProducts(i18n.locale)([item])[0], [item]);
  const chosen = product?.grouped_variants.find((variant) => variant.sku === shade);
  return {
    navigation,
    product,
    preview: preview?.sku === sku ? previewOf(preview) : undefined,
    /** The chosen shade; none for a product without shades. */
    variant: product && (chosen ?? firstShade(product)),
    choose: (variant: ProductVariant) => setShade(variant.sku),
    hasFailed: known?.hasFailed,
    load,
  };
}
