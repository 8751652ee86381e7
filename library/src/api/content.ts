import { i18n, type Language } from '../i18n';
import { gateway, blockPage, htmlPage, atPath } from './gateway';

export const ABOUT_US_URL = (language: Language) => htmlPage(language, 'about-us');
export const DELIVERY_INFORMATION_URL = (language: Language) => htmlPage(language, 'delivery-information');
export const FAQ_SERVICE_URL = (language: Language) => htmlPage(language, 'faqs');
export const PRIVACY_POLICY_URL = (language: Language) => htmlPage(language, 'privacy-policy');
export const RETURNS_REFUNDS_URL = (language: Language) => htmlPage(language, 'returns-refunds');
export const TERMS_CONDITIONS_SALE_URL = (language: Language) => htmlPage(language, 'terms-conditions-sale');
const PAGES_OF_BLOCKS = [
  'writing-guidelines',
  'customer-ratings-and-reviews-and-questions-and-answers-terms-use',
];
export const STATICPAGES_URL = (language: Language, page: string) =>
  PAGES_OF_BLOCKS.includes(page) ? blockPage(language, page) : htmlPage(language, page);
export const SIMPLE_URL = atPath;
export const SEND_CONTACT_FORM = () => gateway`${i18n.locale}/webform_rest/submit`;
export const SOCIAL_MEDIA = () => gateway`${i18n.locale}/rest/v1/social-media-links`;
