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
import { getMarketConfig, hasOrvi } from '../../state/market';
import { getCards } from '../../state/payments/cards';
import { cartName, Declined, Withdrawn } from './shop';

/** Has the shopper choose a card on the phone's payment sheet, for what the page shows. */
export async function askPhone(type: 'applepay' | 'applepay_upapi'): Promise<ApplePayToken> {
  const setting = getCards().settings.apple_pay_supported_networks;
  const purchase = {
    cartId: cartName(),
    totals: getCartTotal(),
    market: getMarketConfig()!,
    merchantIdentifier: appleMerchantId.merchant_id,
    supportedNetworks: getApplePaySupportedNetworks(type, setting),
    isBrought: !getDraft().store,
    takesPoints: hasOrvi(),
  };
  const request = applePayRequest(purchase, i18n.locale, t);
  if (!request || !(await canMakePayments())) throw new Declined(t('order_not_placed'));
  const answer = applePayAnswer(await showPaymentSheet(request));
  await completePaymentSheet(answer ? 'success' : 'unknown');
  if (!answer) throw new Withdrawn();
  return answer.paymentData;
}
