import { createElement } from 'react';
import type { ApplePayRequest } from '../domain/payments/applePay';
import { randomUUID } from './cipher';
import { IS_IOS } from './device';
import { PaymentBill, WALLET } from './PaymentBill.web';
import { showPhoneDialog, phoneText } from './phoneSettings.web';
import { standIns } from './standIns';

export const hasApplePay = () => IS_IOS && standIns.areAllowed;

export const canMakePayments = () => Promise.resolve(hasApplePay());

/** Simulates the Apple Pay sheet. As with a real card, the payment data is valid for this amount only. */
export async function showPaymentSheet({ details }: ApplePayRequest): Promise<unknown> {
  let [card] = WALLET;
  const answers = [
    [phoneText('Cancel', 'إلغاء'), false, 'cancel'],
    [phoneText('Pay', 'ادفع'), true],
  ] as const;
  const bill = createElement(PaymentBill, { ...details, onCard: (number) => void (card = number) });
  const isPaid = await showPhoneDialog(
    phoneText('Apple Pay', 'الدفع عبر Apple Pay'),
    undefined,
    answers,
    bill,
  );
  if (!isPaid) return undefined;
  const transactionId = randomUUID();
  return {
    transactionIdentifier: transactionId,
    paymentData: {
      version: 'EC_v1',
      data: btoa(JSON.stringify({ card, ...details.total.amount })),
      signature: randomUUID(),
      header: { ephemeralPublicKey: randomUUID(), publicKeyHash: randomUUID(), transactionId },
    },
  };
}

/** The simulated sheet can't be cancelled after the payment has been confirmed. */
export const isPaymentSheetOpen = () => Promise.resolve(true);

export const completePaymentSheet = (_result: 'success' | 'unknown') => Promise.resolve();
