import { PAYMENT_METHODS } from '../../domain/payments/methods';
import { t, type Language, type TextKey } from '../../i18n';

/** Methods of orders that this app doesn't place. */
const OTHERS: Partial<Record<string, TextKey>> = {
  authorizenet_directpost: 'credit_debit_card',
  checkmo: 'check_money_order',
};

/** How an order was paid, in the app's language or another. Orders without a method have an empty name. */
export function paymentLabel(method: string | undefined, locale?: Language) {
  if (!method) return '';
  if (method === 'banktransfer') return 'Bank Transfer';
  const key = OTHERS[method] ?? PAYMENT_METHODS.find(({ code }) => code === method)?.name;
  return key && t(key, { locale });
}
