import { PRODUCT_DETAIL } from '../../api/product';
import { request } from '../../api/request';
import { productDetail, type ProductDetail } from '../../domain/product/detail';

/** Reports to outside services name products in English. A product that can't be read is not reported. */
export const withEnglishProduct = (sku: string, report: (product: ProductDetail) => void) =>
  void request(PRODUCT_DETAIL('en', sku), productDetail, { quiet: true }).then(report, () => undefined);
