import { appleMerchantId } from '../../api/environments';
import {
  applePayAnswer,
  applePayRequest,
  getApplePaySupportedNetworks,
  type ApplePayToken,
} from '../../domain/payments/applePay';
import { i18n, t } from '../../i18n';
import { canMakePayments, completePaymentSheet, showPaymentSheet } from '../../platform/applePay';
import { getCartTotal } from '../../state/basket/cart';
import { getDraft } from '../../state/checkout';
import { getMarketConfig } from '../../state/market';
import { getCards } from '../../state/payments/cards';
import { cartName } from '../basket/carts';
import { Declined, Withdrawn } from './requests';

/** Opens the phone's payment sheet for the totals that the page shows, and resolves with its payment token. */
export async function requestApplePay(type: 'applepay' | 'applepay_upapi'): Promise<ApplePayToken> {
  const market = getMarketConfig();
  if (!market) throw new Error('No market is chosen');
  const setting = getCards().settings.apple_pay_supported_networks;
  const purchase = {
    cartId: cartName(),
    totals: getCartTotal(),
    market,
    merchantIdentifier: appleMerchantId.merchant_id,
    supportedNetworks: getApplePaySupportedNetworks(type, setting),
    isBrought: !getDraft().store,
  };
  const request = applePayRequest(purchase, i18n.locale, t);
  if (!request || !(await canMakePayments())) throw new Declined(t('order_not_placed'));
  const answer = applePayAnswer(await showPaymentSheet(request));
  await completePaymentSheet(answer ? 'success' : 'unknown');
  if (!answer) throw new Withdrawn();
  return answer.paymentData;
}
