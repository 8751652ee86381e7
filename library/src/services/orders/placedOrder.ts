import { HttpFailure } from '../../api/http';
import { REDIRECT_BENEFITPAY } from '../../api/payments';
import type { CartLineItem } from '../../domain/basket/cart';
import { balanceOf, billOf } from '../../domain/orders/bill';
import { hasExpired, isByBenefitPay, paymentInfoOf, type OrderRecord } from '../../domain/orders/order';
import { i18n, t } from '../../i18n';
import { openInAppBrowser } from '../../platform/browser';
import { showAlert } from '../../platform/dialogs';
import { orElse, report } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { storage } from '../../platform/storage';
import { askForStoreReview } from '../../platform/storeReview';
import { getAppReviewDays, getAppReviewDelay, getMarketConfigs } from '../../state/app';
import { getCards } from '../../state/payments/cards';
import { exponeaTrackEvent } from '../analytics/customerData';
import { forgetConfirmedOrder } from '../payments/requestedOrder';
import { loadCardSettings } from '../payments/savedCards';
import { reportOrder, type Placing } from './reports';
import { paymentNames } from './orders';

/** BenefitPay's keys. They are loaded again after a restart, because the secret is never stored on the device. */
async function benefitPayKeys() {
  if (!getCards().settings.benefit_pay_secret_key) await loadCardSettings();
  const { settings } = getCards();
  const { benefit_pay_merchant_id: merchantId, benefit_pay_app_id: appId } = settings;
  const { benefit_pay_secret_key: API_SECRET } = settings;
  if (!merchantId || !appId || !API_SECRET) throw new HttpFailure('BenefitPay has no keys');
  return { merchantId, appId, API_SECRET };
}

/**
 * Opens the page where an order is paid by BenefitPay, but only if the back end gives the order's payment method that name.
 * When the page can't be opened, the shopper can try again. The device remembers the order until the page has opened or the
 * shopper cancels: if the app is closed before, its next start shows the confirmation again.
 */
async function payByBenefitPay(order: OrderRecord) {
  const forget = () => forgetConfirmedOrder(order.entity_id);
  const referenceNumber = paymentInfoOf(order, 'reference_number');
  const { base_currency_code: transactionCurrency, payment } = order;
  const canBePaid = isByBenefitPay(order) && !hasExpired(order);
  if (!canBePaid || !referenceNumber || !transactionCurrency) return forget();
  const transactionAmount = balanceOf(billOf(order)).toFixed(3);
  const open = async () => {
    const names = await paymentNames();
    if (names.find(({ code }) => code === payment?.method)?.name !== t('benefitPay')) return true;
    const keys = await benefitPayKeys();
    return openInAppBrowser(
      REDIRECT_BENEFITPAY({ ...keys, transactionAmount, transactionCurrency, referenceNumber }),
    );
  };
  if (await open().catch(open).catch(orElse(false))) return forget();
  showAlert(t('benefitpay_title'), t('benefitpay_not_opened'), [
    { text: t('cancel'), style: 'cancel', onPress: () => void forget() },
    { text: t('try_again'), onPress: () => void payByBenefitPay(order) },
  ]);
}

const ENTRY = 'in_App_Review';
const DAY = 24 * 60 * 60 * 1000;

/** Asks for a rating of the app, at most once in the configured number of days. */
async function inviteReview() {
  await pause(Number(getAppReviewDelay()));
  const last = Date.parse((await storage.get(ENTRY)) ?? '');
  if (Math.abs(Date.now() - last) <= Number(getAppReviewDays()) * DAY) return;
  await storage.set(ENTRY, new Date().toISOString());
  if (getMarketConfigs().in_app_review_enabled === false) return;
  if (await askForStoreReview()) exponeaTrackEvent('review_viewed', { language: i18n.locale });
}

let lastOrderId: number | undefined;

/** Once for each new order: reports it, opens the page of BenefitPay if it is paid there, and may ask for a rating. */
export function followUp(order: OrderRecord, ordered: CartLineItem[], placing?: Placing) {
  if (order.entity_id === lastOrderId) return void forgetConfirmedOrder(lastOrderId);
  lastOrderId = order.entity_id;
  for (const step of [reportOrder(order, ordered, placing), payByBenefitPay(order), inviteReview()]) {
    void step.catch(report);
  }
}
