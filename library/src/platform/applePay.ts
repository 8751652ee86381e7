import { requireOptionalNativeModule } from 'expo';
import type { ApplePayRequest } from '../domain/payments/applePay';

/** The payment sheet of an iPhone. Other phones have none. */
interface PaymentSheet {
  canMakePayments: () => Promise<boolean>;
  show: (request: ApplePayRequest) => Promise<unknown>;
  complete: (result: 'success' | 'unknown') => Promise<void>;
}
const sheet = requireOptionalNativeModule<PaymentSheet>('ApplePay');

export const canMakePayments = async () => !!(await sheet?.canMakePayments());

/** Ends with what the shopper's card answers, or with nothing when they close the sheet. */
export const showPaymentSheet = async (request: ApplePayRequest) => sheet?.show(request);

/** Tells the sheet what came of it. Ends when the sheet has gone. */
export const completePaymentSheet = async (result: 'success' | 'unknown') => sheet?.complete(result);
