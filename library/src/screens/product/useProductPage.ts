import { useState } from 'react';
import { useStatusPage } from '../../components/useStatusPage';
import { listedProducts } from '../../domain/listing/products';
import { firstShade, previewOf, type ProductVariant } from '../../domain/product/detail';
import { i18n } from '../../i18n';
import { useProduct } from './useProduct';
import { useViewReport } from './useReports';

export function useProductPage(sku: string, item: unknown) {
  const { failure, ...page } = useProduct(sku);
  const { content: product, hasFailed } = page;
  useStatusPage(failure?.status);
  useViewReport(product, hasFailed);

  /** The product as the page before has shown it. */
  const known = listedProducts(i18n.locale)([item])[0];
  const preview = known?.sku === sku ? previewOf(known) : undefined;
  const [chosen, choose] = useState<ProductVariant>();
  const shade =
    product && (product.grouped_variants.find((one) => one.sku === chosen?.sku) ?? firstShade(product));
  return {
    page,
    /** The chosen one; undefined for a product without shades. */
    shade,
    preview,
    choose,
  };
}
