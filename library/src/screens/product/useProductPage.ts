import { useState } from 'react';
import { useStatusPage } from '../../components/useStatusPage';
import { listedProducts } from '../../domain/listing/products';
import { firstShade, previewOf, withPictures, type ProductVariant } from '../../domain/product/detail';
import { i18n } from '../../i18n';
import { useProduct } from './useProduct';
import { useViewReport } from './useReports';

export function useProductPage(sku: string, item: unknown) {
  const { failure, ...page } = useProduct(sku);
  const { content: product, hasFailed } = page;
  useStatusPage(failure?.status, !!product);
  useViewReport(product, hasFailed);

  /** The product as the previous page has shown it. */
  const known = listedProducts(i18n.locale, 'service')([item])[0];
  const preview = known?.sku === sku ? previewOf(known) : undefined;
  const [chosen, setChosen] = useState<{ sku: string; before?: ProductVariant }>();
  const selected =
    product && (product.grouped_variants.find((one) => one.sku === chosen?.sku) ?? firstShade(product));
  const shade = selected && withPictures(selected, chosen?.before ?? product);
  return {
    page,
    /** The chosen shade; undefined for a product without shades. */
    shade,
    preview,
    choose: ({ sku }: ProductVariant) => setChosen({ sku, before: shade }),
  };
}
