import { call } from '../../api/call';
import { POSTPAY_SETTINGS } from '../../api/payments';
import { paymentOptions, type OfferedMethod } from '../../domain/payments/methods';
import { postpaySettings, takesPostpay } from '../../domain/postpay';
import { mathAbsolute } from '../../services/money';
import { fetchCardSettings, fetchSavedCards } from '../../services/payments/savedCards';
import { getTabbyThreshold } from '../../state/basket';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getPostpayConfig, getSelectedCountry } from '../../state/selection';
import { useLoad } from '../useLoad';

/**
 * The ways to pay this cart, of those that the shop offers: the providers of instalments are asked, and the shopper's
 * cards come with them. Nothing until all have answered, well or not.
 */
export function usePaymentOptions(offered: OfferedMethod[], total: number, isHomeDelivery: boolean) {
  const dispatch = useAppDispatch();
  const market = useAppSelector(getSelectedCountry);
  const features = useAppSelector(getMarketConfig)?.features;
  const { in_context, merchant_id = '' } = useAppSelector(getPostpayConfig);
  const isGuest = useAppSelector(isGuestUser);

  function takesByTabby() {
    return new Promise<boolean>((onSuccess) => {
      if (!features?.tabby) return onSuccess(false);
      dispatch(getTabbyThreshold({ onSuccess, onError: () => onSuccess(false) }));
    });
  }
  async function limitsOfPostpay() {
    if (!features?.postpay || !in_context) return undefined;
    const amount = Number(mathAbsolute(total).replace('.', ''));
    return postpaySettings((await call(POSTPAY_SETTINGS(merchant_id, amount))).data);
  }

  const { content } = useLoad(async () => {
    const cards = [fetchCardSettings(), !isGuest && fetchSavedCards()];
    const postpay = limitsOfPostpay().catch(() => undefined);
    await Promise.allSettled(cards);
    return { tabby: await takesByTabby(), postpay: await postpay };
  });
  if (!content) return undefined;
  const takes = {
    tabby: content.tabby,
    postpay: !!content.postpay && takesPostpay(mathAbsolute(total), content.postpay),
    benefitpay: features?.benefitpay,
  };
  return paymentOptions(offered, { market, isHomeDelivery, hasApplePay: false, takes });
}
