import { SIDE_REQUEST, type Endpoint, type ReadOptions } from '../api/call';
import { request } from '../api/request';
import { SHOP_BY_BRANDS } from '../api/shop';
import { brandList, brandNamed } from '../domain/shop/brands';
import { t } from '../i18n';
import { orElse } from '../platform/failures';

/** Requests a list of brands. */
export const fetchBrands = (endpoint: Endpoint, options?: ReadOptions) =>
  request(
    endpoint,
    brandList({ byName: t('brands_by_name'), popular: t('brands_by_popular_brands') }),
    options,
  );

/** The name of a brand as the shop writes it, for the name in a link; undefined if there is no such brand. */
export async function findBrandName(name: string) {
  const brands = await fetchBrands(SHOP_BY_BRANDS(), SIDE_REQUEST).catch(orElse(undefined));
  return brands && brandNamed(brands.sections, name)?.title;
}
