import { t, type Language, type TextKey } from '../i18n';

/** The dictionary's names of the payment methods, by the codes that orders carry. */
const KEYS: Partial<Record<string, TextKey>> = {
  cashondelivery: 'cash_on_delivery',
  knet: 'knet',
  checkout_com_upapi_knet: 'knet',
  checkout_com_upapi_qpay: 'qPay_Title',
  checkout_com: 'credit_debit_card',
  checkout_com_upapi: 'credit_debit_card',
  authorizenet_directpost: 'credit_debit_card',
  checkout_com_applepay: 'apple_pay',
  checkout_com_upapi_applepay: 'apple_pay',
  checkout_com_upapi_benefitpay: 'benefitpay_title',
  checkmo: 'check_money_order',
  orvi_payment: 'orvi_payment',
  postpay: 'postpay_label',
  tabby: 'tabby_title',
};

/** How an order was paid, in the app's language or another. Orders without a method have an empty name. */
export function paymentLabel(method: string | undefined, locale?: Language) {
  if (!method) return '';
  if (method === 'banktransfer') return 'Bank Transfer';
  const key = KEYS[method];
  return key && t(key, { locale });
}
