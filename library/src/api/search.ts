import { type Language } from '../i18n';
import { gateway } from './gateway';

export const ALGOLIA_SETTINGS = (language: Language, type?: string) =>
  type ? gateway`${language}/search-settings?type=${type}` : gateway`${language}/search-settings`;
