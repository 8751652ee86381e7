import type { CartLineItem } from '../basket/cart';
import { paymentInfoOf, type OrderRecord } from './order';

/** With these the checkout opens the confirmation of an order. */
export interface OrderConfirmationParams {
  orderId: number | string;
  /** Whom a guest's confirmation goes to. */
  email: string;
  isFirstTimeTransaction: boolean;
  /** The order was paid by the older way to KNET, which says itself how that went. */
  isKNET: boolean;
  kNetFinalizeAPIData: { transaction_id?: string; payment_id?: string; result?: string };
  /** What was ordered. */
  cartItems: CartLineItem[];
}

/** What the bank says of a payment by KNET; nothing for others. */
export function knetReferences(
  order: OrderRecord,
  { isKNET, kNetFinalizeAPIData: said }: Partial<OrderConfirmationParams>,
) {
  if (!['knet', 'checkout_com_upapi_knet'].includes(order.payment?.method ?? '')) return undefined;
  const own = isKNET ? said : undefined;
  return {
    transaction_id: own?.transaction_id || paymentInfoOf(order, 'knet_transaction_id') || '-',
    payment_id: own?.payment_id || paymentInfoOf(order, 'knet_payment_id') || '-',
    result_code: own?.result || paymentInfoOf(order, 'knet_result') || '-',
  };
}
