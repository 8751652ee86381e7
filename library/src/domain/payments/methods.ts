import { filled, list, needed, record, text, type Read } from '../read';

/** Where an order is placed, as far as it decides how it can be paid. */
export interface Circumstances {
  market: string;
  isHomeDelivery: boolean;
  /** The phone has a payment sheet of its own. */
  hasApplePay: boolean;
  /** What the market and its providers take for this cart. */
  takes: Partial<Record<'tabby' | 'postpay' | 'benefitpay', boolean>>;
}

interface Row {
  type: string;
  /** What the back end calls it. */
  code: string;
  /** What the back end calls it for a card that it keeps. */
  savedCode?: string;
  /** The dictionary's name of it. */
  name: string;
  /** What the button says that completes the purchase, where that is not the usual. */
  button?: string;
  /** Whether the back end wants to hear where its payment page shall return to. */
  returns?: boolean;
  /** What analytics call it when it is chosen, and when it is paid. */
  chosenAs?: string;
  paidAs?: string;
  /** The provider's own page: its title, and what analytics call a payment there. */
  page?: { title: string; paidAs: string };
  isOffered?: (circumstances: Circumstances) => boolean;
}

/** All ways to pay, in the order in which they are offered. Of two Apple Pays the first counts. */
export const PAYMENT_METHODS = [
  {
    type: 'applepay_upapi',
    code: 'checkout_com_upapi_applepay',
    name: 'apple_pay',
    returns: true,
    chosenAs: 'Apple Pay',
    paidAs: 'Apple Pay',
    isOffered: ({ hasApplePay }) => hasApplePay,
  },
  {
    type: 'applepay',
    code: 'checkout_com_applepay',
    name: 'apple_pay',
    returns: true,
    chosenAs: 'Apple Pay',
    paidAs: 'Apple Pay',
    isOffered: ({ hasApplePay }) => hasApplePay,
  },
  {
    type: 'benefitpay',
    code: 'checkout_com_upapi_benefitpay',
    name: 'benefitpay_title',
    button: 'continue_benefitpay',
    returns: true,
    chosenAs: 'Benefit Pay',
    paidAs: 'benefitpay',
    isOffered: ({ market, takes }) => market === 'bhr' && !!takes.benefitpay,
  },
  {
    type: 'postpay',
    code: 'postpay',
    name: 'postpay_label',
    chosenAs: 'Postpay',
    page: { title: 'postpay', paidAs: 'PostPay' },
    isOffered: ({ takes }) => !!takes.postpay,
  },
  {
    type: 'tabby',
    code: 'tabby',
    name: 'tabby_title',
    button: 'complete_purchase_tabby',
    returns: true,
    page: { title: 'tabby', paidAs: 'Tabby' },
    isOffered: ({ takes }) => !!takes.tabby,
  },
  {
    type: 'cards',
    code: 'checkout_com',
    savedCode: 'checkout_com_cc_vault',
    name: 'credit_debit_card',
    returns: true,
    chosenAs: 'Credit/Debit Card',
    paidAs: 'Credit/Debit Card',
  },
  {
    type: 'cards_upapi',
    code: 'checkout_com_upapi',
    savedCode: 'checkout_com_upapi_vault',
    name: 'credit_debit_card',
    returns: true,
    chosenAs: 'Credit/Debit Card',
    paidAs: 'Credit/Debit Card',
  },
  {
    type: 'knet',
    code: 'knet',
    name: 'knet',
    chosenAs: 'KNET',
    paidAs: 'KNET',
    page: { title: 'Knet', paidAs: 'KNET' },
    isOffered: ({ market }) => market === 'kwt',
  },
  {
    type: 'knet_upapi',
    code: 'checkout_com_upapi_knet',
    name: 'knet',
    chosenAs: 'KNET',
    paidAs: 'KNET',
    page: { title: 'Knet', paidAs: 'KNET' },
    isOffered: ({ market }) => market === 'kwt',
  },
  {
    type: 'qpay',
    code: 'checkout_com_upapi_qpay',
    name: 'qPay_Title',
    chosenAs: 'Q Pay',
    paidAs: 'QPAY',
    page: { title: 'Qpay', paidAs: 'QPAY' },
  },
  {
    type: 'cod',
    code: 'cashondelivery',
    name: 'cash_on_delivery',
    returns: true,
    chosenAs: 'Cash on Delivery',
    paidAs: 'Cash on Delivery',
    isOffered: ({ isHomeDelivery }) => isHomeDelivery,
  },
  // Points that pay the whole order. The shopper uses them elsewhere, so that it is never offered.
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
export type PaymentMethod = Row & Pick<Known, 'type' | 'code' | 'name'> & { button?: ButtonLabel };
type ButtonLabel = Extract<Known, { button: string }>['button'];

const METHODS: readonly PaymentMethod[] = PAYMENT_METHODS;

export const methodOfType = (type: PaymentType) => METHODS.find((method) => method.type === type)!;
/** The method that the back end calls so, with a new card or a saved one. */
export const methodOfCode = (code: string | undefined) =>
  METHODS.find((method) => code && [method.code, method.savedCode].includes(code));

/** What the back end offers for a cart, with the name that it gives it. */
export const offeredMethods = list(record({ code: needed(filled), title: text }));
export type OfferedMethod = Read<typeof offeredMethods>[number];

/** One row of the list of ways to pay. */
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

/** What tells the back end how a cart is paid. */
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

/** For a method that has only been chosen. */
export function generateSelectedPaymentMethodPayload(code: string) {
  if (code === 'orvi_payment') return generatePayloadForCards(code);
  const markers = { failUrl: '?mobile3dstatus=false', successUrl: '?mobile3dstatus=true' };
  return generatePayloadForCards(code, methodOfCode(code)?.returns ? markers : {});
}
