import { list, needed, record, text, type Read } from '../read';

/** What decides which payment methods are offered. */
export interface Circumstances {
  market: string;
  isHomeDelivery: boolean;
  hasApplePay: boolean;
  /** Whether the market and the provider accept this cart. */
  accepts: Partial<Record<'tabby' | 'postpay' | 'benefitpay', boolean>>;
}

interface Row {
  type: string;
  /** The back end's code. */
  code: string;
  /** The back end's code for a saved card. */
  savedCode?: string;
  /** The dictionary key of its name, for places where the back end sends none. */
  name: string;
  /** The dictionary key of its title in the checkout. Without this key, the back end's title is shown. */
  title?: string;
  /** Its entry in the table of logos. */
  logo?: string;
  /** The dictionary key of the button's label, if it is not the usual one. */
  button?: string;
  /** Whether the back end expects a `successUrl` and a `failUrl`, for the return from a payment page. */
  needsReturnUrls?: boolean;
  /** Its names in analytics events: when the shopper chooses it, and when they press the button that places the order. */
  chosenAs?: string;
  paidAs?: string;
  /** The shopper pays when the order is delivered. */
  isPaidAtDoor?: boolean;
  /**
   * For a provider's own page: the title in its header, the same in both languages, and the name of the method in the event
   * after a payment. The pages of banks have a general title.
   */
  page?: { title: string; paidAs: string };
  /** Whether the checkout lists it. By default, it does wherever the back end offers the method. */
  isOffered?: (circumstances: Circumstances) => boolean;
}

/** All payment methods, in the order in which they are listed. Of two Apple Pay methods the first is used. */
export const PAYMENT_METHODS = [
  {
    type: 'applepay_upapi',
    code: 'checkout_com_upapi_applepay',
    name: 'apple_pay',
    logo: 'applepay',
    needsReturnUrls: true,
    chosenAs: 'Apple Pay',
    paidAs: 'Apple Pay',
    isOffered: ({ hasApplePay }) => hasApplePay,
  },
  {
    type: 'applepay',
    code: 'checkout_com_applepay',
    name: 'apple_pay',
    logo: 'applepay',
    needsReturnUrls: true,
    chosenAs: 'Apple Pay',
    paidAs: 'Apple Pay',
    isOffered: ({ hasApplePay }) => hasApplePay,
  },
  {
    type: 'benefitpay',
    code: 'checkout_com_upapi_benefitpay',
    name: 'benefitpay_title',
    title: 'benefitpay_title',
    logo: 'benefitpay',
    button: 'continue_benefitpay',
    needsReturnUrls: true,
    chosenAs: 'Benefit Pay',
    paidAs: 'benefitpay',
    isOffered: ({ market, accepts }) => market === 'bhr' && !!accepts.benefitpay,
  },
  {
    type: 'postpay',
    code: 'postpay',
    name: 'postpay_label',
    logo: 'postpay',
    chosenAs: 'Postpay',
    page: { title: 'postpay', paidAs: 'PostPay' },
    isOffered: ({ accepts }) => !!accepts.postpay,
  },
  {
    type: 'tabby',
    code: 'tabby',
    name: 'tabby_title',
    logo: 'tabby',
    button: 'complete_purchase_tabby',
    needsReturnUrls: true,
    page: { title: 'tabby', paidAs: 'Tabby' },
    isOffered: ({ accepts }) => !!accepts.tabby,
  },
  {
    type: 'cards',
    code: 'checkout_com',
    savedCode: 'checkout_com_cc_vault',
    name: 'credit_debit_card',
    logo: 'cards',
    needsReturnUrls: true,
    chosenAs: 'Credit/Debit Card',
    paidAs: 'Credit/Debit Card',
  },
  {
    type: 'cards_upapi',
    code: 'checkout_com_upapi',
    savedCode: 'checkout_com_upapi_vault',
    name: 'credit_debit_card',
    logo: 'cards',
    needsReturnUrls: true,
    chosenAs: 'Credit/Debit Card',
    paidAs: 'Credit/Debit Card',
  },
  {
    type: 'knet',
    code: 'knet',
    name: 'knet',
    title: 'kNet_Title',
    logo: 'knet',
    chosenAs: 'KNET',
    paidAs: 'KNET',
    page: { title: 'Knet', paidAs: 'KNET' },
    isOffered: ({ market }) => market === 'kwt',
  },
  {
    type: 'knet_upapi',
    code: 'checkout_com_upapi_knet',
    name: 'knet',
    title: 'kNet_Title',
    logo: 'knet',
    chosenAs: 'KNET',
    paidAs: 'KNET',
    page: { title: 'Knet', paidAs: 'KNET' },
    isOffered: ({ market }) => market === 'kwt',
  },
  {
    type: 'qpay',
    code: 'checkout_com_upapi_qpay',
    name: 'qPay_Title',
    title: 'qPay_Title',
    logo: 'qpay',
    chosenAs: 'Q Pay',
    paidAs: 'QPAY',
    page: { title: 'Qpay', paidAs: 'QPAY' },
  },
  {
    type: 'cod',
    code: 'cashondelivery',
    name: 'cash_on_delivery',
    logo: 'cod',
    isPaidAtDoor: true,
    needsReturnUrls: true,
    chosenAs: 'Cash on Delivery',
    paidAs: 'Cash on Delivery',
    isOffered: ({ isHomeDelivery }) => isHomeDelivery,
  },
  // The method of an order that points pay in full. The checkout selects it by itself, so it is never listed.
  {
    type: 'orvi_payment',
    code: 'orvi_payment',
    name: 'orvi_payment',
    paidAs: 'orvi_payment',
    isOffered: () => false,
  },
] as const satisfies readonly Row[];

type Known = (typeof PAYMENT_METHODS)[number];
export type PaymentType = Known['type'];
export type PaymentLogo = Extract<Known, { logo: string }>['logo'];
export type PaymentMethod = Row &
  Pick<Known, 'type' | 'code' | 'name'> & { title?: Title; logo?: PaymentLogo; button?: ButtonLabel };
type Title = Extract<Known, { title: string }>['title'];
type ButtonLabel = Extract<Known, { button: string }>['button'];

const METHODS: readonly PaymentMethod[] = PAYMENT_METHODS;

export const methodOfType = (type: PaymentType) => METHODS.find((method) => method.type === type)!;
/** The method with this code, be it for a new card or a saved one. */
export const methodOfCode = (code: string | undefined) =>
  METHODS.find((method) => code && [method.code, method.savedCode].includes(code));

/** The methods that the back end offers for a cart. */
export const offeredMethods = list(record({ code: needed(text), title: text }));
export type OfferedMethod = Read<typeof offeredMethods>[number];

/** One row of the list of payment methods. */
export interface PaymentOption extends OfferedMethod {
  type: PaymentType;
}

/** The rows for what the back end offers. */
export function paymentOptions(offered: OfferedMethod[], circumstances: Circumstances): PaymentOption[] {
  const rows = METHODS.flatMap(({ type, code, isOffered }) => {
    const offer = offered.find((method) => method.code === code);
    return offer && (!isOffered || isOffered(circumstances)) ? [{ ...offer, type }] : [];
  });
  return rows.filter(({ type }) => type !== 'applepay' || rows[0].type === type);
}

/** The body that sets the payment method of the cart. */
export interface SelectedPaymentMethodPayload {
  method: {
    method: string;
    additional_data?: Record<string, string>;
    extension_attributes: { channel: 'mapp' };
  };
}

export const generatePayloadForCards = (
  code = 'checkout_com',
  data?: Record<string, string>,
): SelectedPaymentMethodPayload => ({
  method: {
    method: code,
    ...(data && { additional_data: data }),
    extension_attributes: { channel: 'mapp' },
  },
});

/** The body for a payment method without the data of a card or a payment. */
export function generateSelectedPaymentMethodPayload(code: string) {
  if (code === 'orvi_payment') return generatePayloadForCards(code);
  const markers = { failUrl: '?mobile3dstatus=false', successUrl: '?mobile3dstatus=true' };
  return generatePayloadForCards(code, methodOfCode(code)?.needsReturnUrls ? markers : {});
}
