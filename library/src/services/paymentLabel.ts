import { PAYMENT_METHODS } from '../domain/payments/methods';
import { t, type Language, type TextKey } from '../i18n';

/** Payment methods that only orders from other channels have. */
const OTHERS: Partial<Record<string, TextKey>> = {
  authorizenet_directpost: 'credit_debit_card',
  checkmo: 'check_money_order',
};

/** The name of an order's payment method; empty for an order without one. */
export function paymentLabel(method: string | undefined, locale?: Language) {
  if (!method) return '';
  if (method === 'banktransfer') return 'Bank Transfer';
  const key = OTHERS[method] ?? PAYMENT_METHODS.find(({ code }) => code === method)?.name;
  return key && t(key, { locale });
}
