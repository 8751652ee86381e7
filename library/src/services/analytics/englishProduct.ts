import { PRODUCT_DETAIL } from '../../api/product';
import { request } from '../../api/request';
import { productDetail, type ProductDetail } from '../../domain/product/detail';

/** Calls `report` with a product in English, as outside services expect it. If it can't be loaded, nothing is reported. */
export const withEnglishProduct = (sku: string, report: (product: ProductDetail) => void) =>
  void request(PRODUCT_DETAIL('en', sku), productDetail, { quiet: true }).then(report, () => undefined);
