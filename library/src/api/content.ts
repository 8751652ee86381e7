import { i18n, type Language } from '../i18n';
import { gateway, blockPage, htmlPage, atPath } from './gateway';

const PAGES_OF_BLOCKS = [
  'writing-guidelines',
  'customer-ratings-and-reviews-and-questions-and-answers-terms-use',
];
export const STATICPAGES_URL = (language: Language, page: string) =>
  PAGES_OF_BLOCKS.includes(page) ? blockPage(language, page) : htmlPage(language, page);
export const SIMPLE_URL = atPath;
export const SEND_CONTACT_FORM = () => gateway`${i18n.locale}/webform_rest/submit`;
export const SOCIAL_MEDIA = () => gateway`${i18n.locale}/rest/v1/social-media-links`;
