import { type Language } from '../i18n';
import { asIs, gateway, blockPage, atPath } from './gateway';

export const DiscoverList = (language: Language) => gateway`${language}/rest/v1/page/advanced?page=front`;
export const SuperCTAList = atPath;
export const DYDataFor404 = (language: Language) => blockPage(language, 'pagenotfounddy');
export const DYDataForNoResults = (language: Language) => blockPage(language, 'nosearchresultsdy');
/** Web URLs are resolved in English only. The characters that end a query value are escaped. */
export const DiscoverDeeplink = (url: string) =>
  gateway`en/rest/v1/deeplink?url=${asIs(url.replace(/[&#]/g, encodeURIComponent))}`;
export const GET_DEEPLINK_URL_RES = (path: string) => atPath('en', path);
