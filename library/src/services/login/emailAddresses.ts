import { CHECK_EMAIL_AVAILABLE, isCustomerExist } from '../../api/account';
import { request } from '../../api/request';
import { flag } from '../../domain/read';

/** Whether an account with this e-mail address exists. */
export const hasAccount = (customerEmail: string) =>
  request(isCustomerExist(), flag, { method: 'POST', body: { customerEmail } });

/** Whether no account uses this e-mail address. */
export const isEmailAvailable = (customerEmail: string) =>
  request(CHECK_EMAIL_AVAILABLE(), flag, { method: 'POST', body: { customerEmail } });
