import type { CartTotals } from '../basket/cart';
import { splitTotal } from '../basket/totals';
import type { Bilingual, MarketConfig } from '../markets';
import { needed, record, text, type Read } from '../read';

interface Item {
  label: string;
  /** The value has the decimals of the currency. */
  amount: { currency: string; value: string };
}

/** The request that opens the phone's payment sheet, in the format of payment requests on the web. */
export interface ApplePayRequest {
  methodData: [
    {
      supportedMethods: ['apple-pay'];
      data: {
        merchantIdentifier: string;
        supportedNetworks: string[];
        countryCode: string;
        currencyCode: string;
      };
    },
  ];
  details: { id: string; displayItems: Item[]; total: Item };
}

const NETWORKS = ['visa', 'mastercard', 'discover', 'amex', 'mada'];

/** The card networks that the sheet accepts. Only the newer card service has a setting for them. */
export const getApplePaySupportedNetworks = (type: string, setting?: string) =>
  type === 'applepay_upapi' && setting ? setting.toLowerCase().split(',') : NETWORKS;

interface Purchase {
  cartId: string;
  totals?: CartTotals;
  market: Pick<MarketConfig, 'code' | 'currency' | 'currencyDecimal' | 'applePayTotalLabel'>;
  merchantIdentifier: string;
  supportedNetworks: string[];
  /** The order is delivered, not collected: the sheet lists the delivery fee. */
  isHomeDelivery: boolean;
}

/** Undefined until the amount to pay is known, or if there is nothing to pay: the sheet would ask for 0. */
export function applePayRequest(
  { cartId, totals, market, merchantIdentifier, supportedNetworks, isHomeDelivery }: Purchase,
  language: keyof Bilingual,
  say: (key: 'sub_total' | 'discount' | 'delivery_fee') => string,
): ApplePayRequest | undefined {
  const toPay = totals ? splitTotal(totals).balance : 0;
  if (!totals || toPay <= 0) return undefined;

  const { alpha2 } = market.code;
  // The shop's configuration can call dirhams "DHS". Banks only know "AED".
  const isDirham = alpha2 === 'AE' && market.currency.en === 'DHS';
  const currency = isDirham ? 'AED' : market.currency.en;
  const item = (label: string, amount: number): Item => ({
    label,
    amount: { currency, value: amount.toFixed(market.currencyDecimal) },
  });

  const displayItems = [item(say('sub_total'), totals.subtotal_incl_tax)];
  if (totals.discount_amount) displayItems.push(item(say('discount'), totals.discount_amount));
  if (isHomeDelivery) displayItems.push(item(say('delivery_fee'), totals.shipping_incl_tax));
  return {
    methodData: [
      {
        supportedMethods: ['apple-pay'],
        data: { merchantIdentifier, supportedNetworks, countryCode: alpha2, currencyCode: currency },
      },
    ],
    details: {
      id: cartId,
      displayItems,
      total: item(market.applePayTotalLabel?.[language] ?? '', toPay),
    },
  };
}

/** The result of the payment sheet: a card, encrypted so that only the card service can read it. */
export const applePayAnswer = record({
  transactionIdentifier: needed(text),
  paymentData: needed(
    record({
      version: text,
      data: needed(text),
      signature: text,
      header: needed(record({ ephemeralPublicKey: text, publicKeyHash: text, transactionId: text })),
    }),
  ),
});
export type ApplePayToken = Read<typeof applePayAnswer>['paymentData'];
