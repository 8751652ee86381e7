import { useEffect, useState } from 'react';
import { GET_CART_TABBY_CONFIG, GET_CART_TABBY_CONFIG_GUEST } from '../../api/basket';
import { POSTPAY_SETTINGS } from '../../api/payments';
import { callCart, request } from '../../api/request';
import { useLoad } from '../../components/useLoad';
import { segmentOf, splitTotal } from '../../domain/basket/totals';
import { paymentOptions, type OfferedMethod } from '../../domain/payments/methods';
import { postpayAmount, postpaySettings, isAcceptedByPostpay } from '../../domain/payments/postpay';
import { tabbyAvailability } from '../../domain/payments/tabby';
import type { Read } from '../../domain/read';
import { hasApplePay } from '../../platform/applePay';
import { onRetry } from '../../platform/retry';
import { withTimeOut } from '../../platform/timeOut';
import { mathAbsolute } from '../../services/money';
import { fetchPaymentNames } from '../../services/orders/orders';
import { loadCardSettings, loadSavedCards } from '../../services/payments/savedCards';
import { getCartTotal } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getPostpayConfig } from '../../state/payments/payLater';
import { getSelectedCountry } from '../../state/selection';

/**
 * Whether Tabby accepts this cart; undefined until it has answered, false where the shop doesn't offer it.
 *
 * The first request is sent while the page is loading, so that Tabby's row doesn't appear late and move those below it. The
 * price still lacks the delivery then, so a refusal isn't final. The request is repeated each time the shop sends its payment
 * methods, and when the points on the order change, because these leave another amount to pay.
 */
function useTabby() {
  const isOfferedInMarket = useAppSelector(getMarketConfig)?.features?.tabby;
  const isReady = useAppSelector((root) => getCheckout(root).isReady);
  const offered = useAppSelector((root) => getCheckout(root).paymentMethods);
  const byPoints = useAppSelector((root) => segmentOf(getCartTotal(root), 'orvi_payment') || 0);
  const [isAccepted, setAccepted] = useState<boolean>();
  useEffect(() => {
    if (!isOfferedInMarket || !isReady) return;
    let isCurrent = true;
    const refusal = offered.length ? false : undefined;
    const asked = callCart(GET_CART_TABBY_CONFIG_GUEST, GET_CART_TABBY_CONFIG, tabbyAvailability, {
      quiet: true,
    });
    void withTimeOut(asked).then((isAvailable) => {
      if (!isCurrent) return;
      setAccepted((before = refusal) => (isAvailable === undefined ? before : isAvailable || refusal));
    });
    return () => {
      isCurrent = false;
    };
  }, [isOfferedInMarket, isReady, offered, byPoints]);
  return isOfferedInMarket && offered.some(({ code }) => code === 'tabby') ? isAccepted : false;
}

/**
 * Postpay's conditions for instalments; undefined until it has answered, 'none' where it isn't offered or has failed. If its
 * settings arrive later than the page, they also stay 'none' until it has answered: the page would lose the typed card.
 */
function usePostpay() {
  const { in_context, merchant_id = '' } = useAppSelector(getPostpayConfig);
  const isOffered = !!useAppSelector(getMarketConfig)?.features?.postpay && !!in_context;
  const isReady = useAppSelector((root) => getCheckout(root).isReady);
  const [limits, setLimits] = useState<Read<typeof postpaySettings> | 'none' | undefined>(
    isOffered ? undefined : 'none',
  );
  useEffect(() => {
    if (!isOffered || !isReady) return;
    let isCurrent = true;
    const totals = getCartTotal();
    const amount = postpayAmount(mathAbsolute(totals ? splitTotal(totals).balance : 0));
    void withTimeOut(request(POSTPAY_SETTINGS(merchant_id, amount), postpaySettings)).then(
      (answer) => isCurrent && setLimits(answer ?? 'none'),
    );
    return () => {
      isCurrent = false;
    };
  }, [isOffered, isReady, merchant_id]);
  return isOffered ? limits : 'none';
}

/**
 * Loads data about cards into the store. After a failure the data is requested again when the phone is online again or the
 * shopper refreshes a page. Returns whether the first request is still running.
 */
function useCardLoad(request: () => Promise<unknown>) {
  const { content, isLoading, hasFailed, load } = useLoad(() => withTimeOut(request()));
  const isMissing = hasFailed && !isLoading;
  useEffect(() => (isMissing ? onRetry(load) : undefined), [isMissing, load]);
  return content === undefined && !hasFailed;
}

/**
 * Loads what the list of payment methods depends on, while the page itself is loading. Undefined until all requests but
 * Tabby's have been answered or have failed.
 */
export function usePaymentSettings() {
  const isGuest = useAppSelector(isGuestUser);
  const tabby = useTabby();
  const postpay = usePostpay();
  const areSettingsAwaited = useCardLoad(loadCardSettings);
  const areCardsAwaited = useCardLoad(async () => isGuest || loadSavedCards({ quiet: true }));
  const { content: names } = useLoad(async () => (await withTimeOut(fetchPaymentNames())) ?? []);
  if (!names || !postpay || areSettingsAwaited || areCardsAwaited) return undefined;
  return { names, tabby, postpay: postpay === 'none' ? undefined : postpay };
}
export type PaymentSettings = ReturnType<typeof usePaymentSettings>;

/** The payment methods for this cart. Until the shop and Tabby have answered, these are the market's usual ones, disabled. */
export function usePaymentOptions(
  settings: PaymentSettings,
  offered: OfferedMethod[],
  total: number,
  isHomeDelivery: boolean,
) {
  const market = useAppSelector(getSelectedCountry);
  const features = useAppSelector(getMarketConfig)?.features;
  if (!settings) return undefined;

  const { postpay, names, tabby } = settings;
  const isActive = offered.length > 0 && tabby !== undefined;
  const methods: OfferedMethod[] = isActive ? offered : names.filter(({ visibility }) => visibility);
  const named = methods.map(({ code, title }) => ({
    code,
    title: names.find((method) => method.code === code)?.name || title,
  }));
  const accepts = {
    tabby: isActive ? tabby : features?.tabby,
    postpay: !!postpay && isAcceptedByPostpay(mathAbsolute(total), postpay),
    benefitpay: features?.benefitpay,
  };
  return {
    isActive,
    postpayParts: postpay?.payment_options[0]?.num_instalments,
    options: paymentOptions(named, { market, isHomeDelivery, hasApplePay: hasApplePay(), accepts }),
  };
}
