import { useEffect, useState } from 'react';
import { call } from '../../api/call';
import { POSTPAY_SETTINGS } from '../../api/payments';
import { paymentOptions, type OfferedMethod } from '../../domain/payments/methods';
import { postpaySettings, takesPostpay } from '../../domain/payments/postpay';
import { IS_IOS } from '../../platform/device';
import { mathAbsolute } from '../../services/money';
import { fetchPaymentNames } from '../../services/orders/orders';
import { fetchCardSettings, fetchSavedCards } from '../../services/payments/savedCards';
import { getTabbyThreshold } from '../../state/basket/cart';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getPostpayConfig, getSelectedCountry } from '../../state/selection';
import { useLoad } from '../../components/useLoad';

/** Whether this provider of instalments takes the cart: asked each time the shop offers it. Nothing before it says so. */
function useTabby(offered: OfferedMethod[]) {
  const dispatch = useAppDispatch();
  const hasMarket = useAppSelector(getMarketConfig)?.features?.tabby;
  const isOffered = !!hasMarket && offered.some(({ code }) => code === 'tabby');
  const [isTaken, setTaken] = useState<boolean>();
  useEffect(() => {
    const onError = () => setTaken((before = false) => before);
    if (isOffered) dispatch(getTabbyThreshold({ onSuccess: setTaken, onError }));
  }, [dispatch, isOffered, offered]);
  return isOffered ? isTaken : false;
}

/**
 * The ways to pay this cart, of those that the shop offers for it; until it does, its usual ones, which can't be chosen
 * yet. Nothing until all who have a say have answered, well or not.
 */
export function usePaymentOptions(offered: OfferedMethod[], total: number, isHomeDelivery: boolean) {
  const market = useAppSelector(getSelectedCountry);
  const features = useAppSelector(getMarketConfig)?.features;
  const { in_context, merchant_id = '' } = useAppSelector(getPostpayConfig);
  const isGuest = useAppSelector(isGuestUser);
  const tabby = useTabby(offered);

  async function limitsOfPostpay() {
    if (!features?.postpay || !in_context) return undefined;
    return postpaySettings((await call(POSTPAY_SETTINGS(merchant_id, Math.round(total * 100)))).data);
  }

  const { content } = useLoad(async () => {
    const cards = [fetchCardSettings(), !isGuest && fetchSavedCards()];
    const postpay = limitsOfPostpay().catch(() => undefined);
    const names = fetchPaymentNames().catch(() => undefined);
    await Promise.allSettled(cards);
    return { postpay: await postpay, names: (await names) ?? [] };
  });
  if (!content) return undefined;

  const { postpay, names } = content;
  const isActive = offered.length > 0 && tabby !== undefined;
  const methods: OfferedMethod[] = isActive ? offered : names.filter(({ visibility }) => visibility);
  const named = methods.map(({ code, title }) => ({
    code,
    title: names.find((method) => method.code === code)?.name || title,
  }));
  const takes = {
    tabby: isActive ? tabby : features?.tabby,
    postpay: !!postpay && takesPostpay(mathAbsolute(total), postpay),
    benefitpay: features?.benefitpay,
  };
  return {
    isActive,
    options: paymentOptions(named, { market, isHomeDelivery, hasApplePay: IS_IOS, takes }),
  };
}
