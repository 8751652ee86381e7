import { requireOptionalNativeModule } from 'expo';
import type { ApplePayRequest } from '../domain/payments/applePay';

/** The native module of the Apple Pay sheet, in `library/modules/applePay`. Only iPhones have it. */
interface PaymentSheet {
  canMakePayments: () => Promise<boolean>;
  show: (request: ApplePayRequest) => Promise<unknown>;
  isWaitingForResult: () => Promise<boolean>;
  complete: (result: 'success' | 'unknown') => Promise<void>;
}
const sheet = requireOptionalNativeModule<PaymentSheet>('ApplePay');

export const hasApplePay = () => !!sheet;

export const canMakePayments = async () => !!(await sheet?.canMakePayments());

/** Returns the payment data of the card, or undefined when the shopper closes the sheet. */
export const showPaymentSheet = async (request: ApplePayRequest) => sheet?.show(request);

/**
 * To be called after the shopper has confirmed the payment, and before the card is charged: whether the sheet is still open. By
 * closing it, the shopper cancels the payment.
 */
export const isPaymentSheetOpen = async () => !!(await sheet?.isWaitingForResult());

/** Shows a success in the sheet, or closes the sheet when the result is unknown. Resolves when it is closed. */
export const completePaymentSheet = async (result: 'success' | 'unknown') => sheet?.complete(result);
