import { useEffect, useState } from 'react';
import { GET_CART_TABBY_CONFIG, GET_CART_TABBY_CONFIG_GUEST } from '../../api/basket';
import { POSTPAY_SETTINGS } from '../../api/payments';
import { callCart, request } from '../../api/request';
import { paymentOptions, type OfferedMethod } from '../../domain/payments/methods';
import { postpayAmount, postpaySettings, takesPostpay } from '../../domain/payments/postpay';
import { tabbyAvailability } from '../../domain/payments/tabby';
import { IS_IOS } from '../../platform/device';
import { mathAbsolute } from '../../services/money';
import { fetchPaymentNames } from '../../services/orders/orders';
import { fetchCardSettings, fetchSavedCards } from '../../services/payments/savedCards';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getPostpayConfig } from '../../state/payments/payLater';
import { getSelectedCountry } from '../../state/selection';
import { useLoad } from '../../components/useLoad';

/** Whether Tabby accepts this cart, requested whenever the shop offers other methods; undefined until it has answered. */
function useTabby(offered: OfferedMethod[]) {
  const hasMarket = useAppSelector(getMarketConfig)?.features?.tabby;
  const isOffered = !!hasMarket && offered.some(({ code }) => code === 'tabby');
  const [isAccepted, setAccepted] = useState<boolean>();
  useEffect(() => {
    if (!isOffered) return;
    let isCurrent = true;
    callCart(GET_CART_TABBY_CONFIG_GUEST, GET_CART_TABBY_CONFIG, tabbyAvailability, { quiet: true }).then(
      (isAvailable) => isCurrent && setAccepted(isAvailable),
      () => isCurrent && setAccepted((before = false) => before),
    );
    return () => {
      isCurrent = false;
    };
  }, [isOffered, offered]);
  return isOffered ? isAccepted : false;
}

/**
 * The payment methods that the shop offers for this cart; before it offers any, the market's usual ones, disabled.
 * Undefined until all requests have settled.
 */
export function usePaymentOptions(offered: OfferedMethod[], total: number, isHomeDelivery: boolean) {
  const market = useAppSelector(getSelectedCountry);
  const features = useAppSelector(getMarketConfig)?.features;
  const { in_context, merchant_id = '' } = useAppSelector(getPostpayConfig);
  const isGuest = useAppSelector(isGuestUser);
  const tabby = useTabby(offered);

  async function limitsOfPostpay() {
    if (!features?.postpay || !in_context) return undefined;
    const amount = postpayAmount(mathAbsolute(total));
    return request(POSTPAY_SETTINGS(merchant_id, amount), postpaySettings);
  }

  const { content, load } = useLoad(async () => {
    const cards = [fetchCardSettings(), !isGuest && fetchSavedCards()];
    const postpay = limitsOfPostpay().catch(() => undefined);
    const names = fetchPaymentNames().catch(() => undefined);
    await Promise.allSettled(cards);
    return { postpay: await postpay, names: (await names) ?? [] };
  });
  const [merchant, setMerchant] = useState(merchant_id);
  if (merchant !== merchant_id) {
    setMerchant(merchant_id);
    load(); // The page was opened before Postpay's settings had arrived.
  }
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
    postpayParts: postpay?.payment_options[0]?.num_instalments,
    options: paymentOptions(named, { market, isHomeDelivery, hasApplePay: IS_IOS, takes }),
  };
}
