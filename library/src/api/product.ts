import { type Language } from '../i18n';
import { gateway, matching, blockPage, htmlPage } from './gateway';
import { getEnv } from '../state/app';

export const pdpDYData = (language: Language) => blockPage(language, 'pdpdy');
export const SIZE_GUIDE_URL1 = (language: Language) => htmlPage(language, 'size-guide');
export const GET_STATIC_TEXTS = (language: Language) => gateway`${language}/rest/v1/get-static-texts`;
export const EXPONEA_TRIGGER = () => gateway`en/projects/customers/events`;
export const PRODUCT_DETAIL = (language: Language, sku: string) =>
  gateway`${language}/rest/v1/product-exclude-linked/${sku}?context=${getEnv() === 'prod' ? 'mapp' : 'MAPP'}`;
export const CROSS_UP_SELL = (language: Language, sku: string) =>
  gateway`${language}/rest/v1/product/${sku}/linked`;
export const GET_COLLECT_CART = (language: Language, skus: string) =>
  gateway`${language}/rest/v1/skus/product-list?skus=${skus}`;
export const CART_OPTION_ID = () =>
  gateway`rest/V1/products/attributes?${matching('attribute_code', 'article_castor_id,size,season_code,color', 'in')}&fields=items[attribute_code,attribute_id]`;
export const GET_APPLICABLE_SHIPPING_METHODS = () =>
  gateway`/rest/V1/deliverymatrix/get-applicable-shipping-methods`;
