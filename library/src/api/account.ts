import { type Language } from '../i18n';
import { getMarketConfigs } from '../state/app';
import { gateway, type Id } from './gateway';

export const getLogin = () => gateway`rest/V1/integration/customer/token`;
export const NEW_SOCIAL_SIGNIN = () =>
  gateway`rest/${getMarketConfigs().social_login_version ?? 'V2'}/integration/customer/Agrregator/bySocialDetail`;
export const register = () => gateway`rest/V1/customers`;
export const isCustomerExist = () => gateway`rest/V1/customers/isCustomerExist`;
export const CHECK_EMAIL_AVAILABLE = () => gateway`rest/V1/customers/isEmailAvailable`;
export const VERIFY_LOGIN = (language: Language, email: string) =>
  gateway`${language}/rest/v1/user/get-status/${email}`;
export const forgotPasswordEmail = (language: Language) =>
  gateway`${language}/rest/v1/user/forgot-password-email`;
export const RESET_PASSWORD = (language: Language) => gateway`${language}/rest/v1/user/reset-password`;
export const USER_DETAILS = () => gateway`rest/V1/customers/me`;
export const CHANGE_PASSWORD = (customerId: Id) => gateway`rest/V1/customers/me/password/${customerId}`;
export const GET_STYLES_AND_SIZE_API = (email: string) => gateway`rest/v1/bra-styles/${email}`;
export const POST_STYLES_AND_SIZE_API = () => gateway`rest/v1/bra-styles`;
