import { i18n, type Language } from '../i18n';
import { asIs, atPath, blockPage, gateway } from './gateway';

/** `page` comes from a link, in which names are encoded already. */
export const Inspriration_AdvanceList = (language: Language, page: string) =>
  gateway`${language}/rest/v1/page/advanced?url=${asIs(page)}`;
export const ShopByDeptList = atPath;
export const ShopByDeptDynaimicList = atPath;
export const L2L3ByDept = (language: Language, { path, query }: { path: string; query: string }) =>
  atPath(language, path + query);
export const ShopByCatData = (language: Language) => blockPage(language, 'shopbycategory');
export const ShopByCollData = (language: Language) => blockPage(language, 'shopbycollection');
export const ShopByFragData = (language: Language) => blockPage(language, 'shopbyfragrance');
export const ShopByMenData = (language: Language) => blockPage(language, 'inspiration-men');
export const ShopByWomenData = (language: Language) => blockPage(language, 'inspiration-women');
export const ShopBySolenData = (language: Language) => blockPage(language, 'inspiration-solen');
export const ShopbyCategory = (language: Language) => gateway`${language}/rest/v1/category/all`;
export const SHOP_BY_BRANDS = () => gateway`${i18n.locale}/rest/v1/options-list/shop-by-brand`;
export const SHOP_BY_FRAGRANCE = (language: Language) =>
  gateway`${language}/rest/v1/options-list/fragrance-finder`;
