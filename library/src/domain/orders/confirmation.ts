import type { CartLineItem } from '../basket/cart';
import { paymentInfoOf, type OrderRecord } from './order';

/** The parameters with which checkout opens the confirmation of an order. */
export interface OrderConfirmationParams {
  orderId: number | string;
  /** The e-mail address of a guest. */
  email: string;
  isFirstTimeTransaction: boolean;
  /** Whether the order was paid on the older KNET page. KNET's receipt is then in `kNetFinalizeAPIData`. */
  isKNET: boolean;
  kNetFinalizeAPIData: { transaction_id?: string; payment_id?: string; result?: string };
  /** The lines of the ordered cart. */
  cartItems: CartLineItem[];
}

/** The bank's references of a KNET payment; undefined for other payment methods. */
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
