import { CHECKOUT_CONFIG, REDIRECT_BENEFITPAY } from '../../api/payments';
import { request } from '../../api/request';
import type { CartLineItem } from '../../domain/basket/cart';
import { balanceOf, billOf } from '../../domain/orders/bill';
import { isByBenefitPay, paymentInfoOf, type OrderRecord } from '../../domain/orders/order';
import { filled, needed, record } from '../../domain/read';
import { i18n, t } from '../../i18n';
import { openInAppBrowser } from '../../platform/browser';
import { report } from '../../platform/failures';
import { pause } from '../../platform/pause';
import { storage } from '../../platform/storage';
import { askForStoreReview } from '../../platform/storeReview';
import { getAppReviewDays, getAppReviewDelay, getMarketConfigs } from '../../state/app';
import { exponeaTrackEvent } from '../analytics/customerData';
import { reportOrder, type Placing } from './reports';
import { fetchPaymentNames } from './orders';

const benefitPayKeys = record({
  benefit_pay_merchant_id: needed(filled),
  benefit_pay_app_id: needed(filled),
  benefit_pay_secret_key: needed(filled),
});

/**
 * Opens the page where an order is paid by BenefitPay, if the back end lists that payment method under this name. The
 * page takes the secret as a URL parameter; the app doesn't store it.
 */
async function payByBenefitPay(order: OrderRecord) {
  const referenceNumber = paymentInfoOf(order, 'reference_number');
  if (!isByBenefitPay(order) || !referenceNumber || !order.base_currency_code) return;
  const names = await fetchPaymentNames();
  if (names.find(({ code }) => code === order.payment?.method)?.name !== t('benefitPay')) return;
  const keys = await request(CHECKOUT_CONFIG(), benefitPayKeys, { quiet: true });
  await openInAppBrowser(
    REDIRECT_BENEFITPAY({
      merchantId: keys.benefit_pay_merchant_id,
      transactionAmount: balanceOf(billOf(order)).toFixed(3),
      transactionCurrency: order.base_currency_code,
      appId: keys.benefit_pay_app_id,
      referenceNumber,
      API_SECRET: keys.benefit_pay_secret_key,
    }),
  );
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

/** Reports a new order and offers what follows it, once for each order. */
export function followUp(order: OrderRecord, ordered: CartLineItem[], placing?: Placing) {
  if (order.entity_id === lastOrderId) return;
  lastOrderId = order.entity_id;
  for (const step of [reportOrder(order, ordered, placing), payByBenefitPay(order), inviteReview()]) {
    void step.catch(report);
  }
}
