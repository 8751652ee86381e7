import { PRODUCT_LIST } from '../../api/listing';
import { request } from '../../api/request';
import { EMPTY_SELECTION, type SortOption } from '../../domain/listing/facets';
import { listedProducts, type ListedProduct } from '../../domain/listing/products';
import { listingAnswer, queryOf } from '../../domain/listing/service';

export interface EnglishList {
  title: string;
  department?: string;
  /** Those of the first window. */
  products: ListedProduct[];
  sorts: SortOption[];
}

/** Calls `report` with a list in English, as outside services expect it. A list that can't be loaded is not reported. */
export const withEnglishList = (url: string, report: (list: EnglishList) => void) =>
  void request(PRODUCT_LIST({ url, query: queryOf(EMPTY_SELECTION, 0, 24) }, 'en'), listingAnswer, {
    quiet: true,
  }).then(
    ({ label: title, department_name: department, products, sort: sorts }) =>
      report({ title, department, products: listedProducts('en', 'service')(products), sorts }),
    () => undefined,
  );
