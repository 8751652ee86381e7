import { CHECK_EMAIL_AVAILABLE, isCustomerExist, VERIFY_LOGIN } from '../../api/account';
import { request } from '../../api/request';
import { flag, needed, record } from '../../domain/read';
import { i18n } from '../../i18n';

/** Whether an account with this e-mail address exists. */
export const hasAccount = (customerEmail: string) =>
  request(isCustomerExist(), flag, { question: { customerEmail } });

/** Whether no account uses this e-mail address. */
export const isEmailAvailable = (customerEmail: string) =>
  request(CHECK_EMAIL_AVAILABLE(), flag, { question: { customerEmail } });

const accountStatus = record({ status: needed(flag) });

/** Whether the account with this e-mail address is activated and not blocked. */
export const isAccountActive = async (email: string) =>
  (await request(VERIFY_LOGIN(i18n.locale, email), accountStatus)).status;
