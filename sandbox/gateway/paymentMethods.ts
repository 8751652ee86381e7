import type { Text } from '../catalogue';

/** The names of the payment methods by the back end's codes. */
export const paymentMethods: Record<string, Text> = {
  cashondelivery: { en: 'Cash on Delivery', ar: 'الدفع عند الاستلام' },
  knet: { en: 'KNET', ar: 'كي نت' },
  checkout_com_upapi_knet: { en: 'KNET', ar: 'كي نت' },
  checkout_com_upapi_qpay: { en: 'NAPS Debit Card', ar: 'بطاقة نابس للخصم' },
  checkout_com: { en: 'Credit Card', ar: 'بطاقة ائتمان' },
  checkout_com_cc_vault: { en: 'Saved card', ar: 'بطاقة محفوظة' },
  checkout_com_upapi: { en: 'Credit Card', ar: 'بطاقة ائتمان' },
  checkout_com_upapi_vault: { en: 'Saved card', ar: 'بطاقة محفوظة' },
  checkout_com_applepay: { en: 'Apple Pay', ar: 'Apple Pay' },
  checkout_com_upapi_applepay: { en: 'Apple Pay', ar: 'Apple Pay' },
  // The app opens the payment page after the order only if the method has exactly this name.
  checkout_com_upapi_benefitpay: { en: 'Benefit Pay', ar: 'بينفت باي' },
  postpay: { en: 'Postpay', ar: 'بوست باي' },
  tabby: { en: 'Tabby', ar: 'تابي' },
  orvi_payment: { en: 'Orvi Payment', ar: 'نقاط نوفيا' },
};
