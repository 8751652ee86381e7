import { appleMerchantId } from '../../api/environments';
import {
  applePayAnswer,
  applePayRequest,
  getApplePaySupportedNetworks,
  type ApplePayToken,
} from '../../domain/payments/applePay';
import { i18n, t } from '../../i18n';
import { canMakePayments, completePaymentSheet, showPaymentSheet } from '../../platform/applePay';
import { pause } from '../../platform/pause';
import { withTimeOut } from '../../platform/timeOut';
import { getCartTotal } from '../../state/basket/cart';
import { getDraft } from '../../state/checkout';
import { getMarketConfig } from '../../state/market';
import { getCards } from '../../state/payments/cards';
import { cartNumber } from '../basket/carts';
import { Declined, PaymentCancelled } from './requests';

/** Milliseconds to wait for the charge. A little later the phone itself would show the payment as failed. */
const TIME_OUT = 25_000;

/**
 * Opens the phone's payment sheet for the totals that the page shows. It stays open while `pay` charges the card, and shows a
 * tick only when that has succeeded in time.
 */
export async function payOnSheet<Answer>(
  type: 'applepay' | 'applepay_upapi',
  pay: (card: ApplePayToken) => Promise<Answer>,
): Promise<Answer> {
  const market = getMarketConfig();
  if (!market) throw new Error('No market is chosen');
  const setting = getCards().settings.apple_pay_supported_networks;
  const purchase = {
    cartId: `${cartNumber() ?? ''}`,
    totals: getCartTotal(),
    market,
    merchantIdentifier: appleMerchantId.merchant_id,
    supportedNetworks: getApplePaySupportedNetworks(type, setting),
    isHomeDelivery: !getDraft().store,
  };
  const request = applePayRequest(purchase, i18n.locale, t);
  if (!request || !(await canMakePayments())) throw new Declined(t('order_not_placed'));
  const answer = applePayAnswer(await showPaymentSheet(request));
  const paid = answer ? pay(answer.paymentData) : Promise.reject(new PaymentCancelled());
  const isPaid = paid.then(
    () => true,
    () => false,
  );
  const isInTime = await Promise.race([isPaid, pause(TIME_OUT)]);
  // The card may be charged by now: nothing about the sheet may hold up the order.
  await withTimeOut(completePaymentSheet(isInTime ? 'success' : 'unknown'));
  return paid;
}
