import { useCallback, useMemo, useState } from 'react';
import { statusOf } from '../../api/call';
import { listedProducts } from '../../domain/listing/products';
import { firstShade, previewOf, type ProductVariant } from '../../domain/product/detail';
import { i18n } from '../../i18n';
import { useNavigation } from '../../navigation';
import { errorNavigation } from '../../services/errorNavigation';
import { useProduct } from './useProduct';
import { useViewReport } from './useReports';

export function useProductPage(sku: string, item: unknown) {
  const navigation = useNavigation();
  const tellMissing = useCallback(
    (failure: unknown) => errorNavigation(`${statusOf(failure)}`, navigation),
    [navigation],
  );
  const { content: product, hasFailed, load } = useProduct(sku, tellMissing);
  useViewReport(product, hasFailed);

  /** What its opener knew of the product. */
  const known = useMemo(() => listedProducts(i18n.locale)([item])[0], [item]);
  const preview = known?.sku === sku ? previewOf(known) : undefined;
  const [chosen, choose] = useState<ProductVariant>();
  const shade =
    product && (product.grouped_variants.find((one) => one.sku === chosen?.sku) ?? firstShade(product));
  return {
    product,
    /** The chosen one; none for a product without shades. */
    shade,
    preview,
    choose,
    hasFailed,
    load,
  };
}
