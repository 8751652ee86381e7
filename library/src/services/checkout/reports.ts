import { analyticValueLimiter } from '../../domain/analytics';
import type { Refusal } from '../../domain/checkout/refusals';
import {
  paidLinesOf,
  checkoutProgress,
  deliveryKind,
  REFUSALS,
  shippingInfo,
} from '../../domain/checkout/reports';
import type { CheckoutDraft } from '../../domain/checkout/steps';
import { methodOfCode, type PaymentType } from '../../domain/payments/methods';
import { analytics } from '../../platform/sdk/analytics';
import { getCustomer } from '../../state/account';
import { getCartItems, getCartTotal, getVoucherCode } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { AnalyticsTracker } from '../analytics/tracker';
import { cartNumber } from '../basket/carts';
import { codeForReports } from '../basket/staffCard';
import { exponeaTrackEvent, marketProperties } from '../analytics/customerData';
import { reportOrderHistory } from '../orders/purchases';

// Reports of the checkout to the analytics services. Nothing waits for them.

const SCREEN = 'Secure Checkout';

/** Undefined until the totals have been loaded. */
function checkoutForReports() {
  const totals = getCartTotal();
  const coupon = codeForReports(getVoucherCode());
  return totals && { lines: getCartItems(), totals, coupon, isCollected: getCheckout().isCollected };
}

function reportProgress(step: 2 | 3) {
  const checkout = checkoutForReports();
  if (checkout) exponeaTrackEvent('checkout', checkoutProgress(step, checkout, marketProperties()));
}

let reportedAddress = '';

export async function reportOpening() {
  reportedAddress = '';
  AnalyticsTracker.trackScreenView(SCREEN);
  const { id } = getCustomer();
  if (!isGuestUser() && id) {
    analytics.setUserId(`${id}`);
    analytics.setUserProperties({ user_id: `${id}`, user_type: 'Logged in' });
    await reportOrderHistory(id);
  }
  const { lines, totals, coupon } = checkoutForReports() ?? {};
  if (!lines || !totals) return;
  const { currency = '' } = marketProperties();
  AnalyticsTracker.trackBeginCheckout(paidLinesOf(lines), currency, coupon || 'null', totals, SCREEN);
}

/** Reports the address once, and again when it changes. */
export function reportAddress({ delivery }: CheckoutDraft) {
  const address = JSON.stringify(delivery);
  if (address === reportedAddress) return;
  reportedAddress = address;
  const checkout = checkoutForReports();
  const shipping = checkout && shippingInfo(checkout, marketProperties().currency ?? '');
  if (shipping) analytics.logEvent('add_shipping_info', shipping);
  reportProgress(2);
}

export function reportPaymentChosen(code: string) {
  const name = methodOfCode(code)?.chosenAs;
  if (name) AnalyticsTracker.trackPaymentMethodSelected(name, 'Secure checkout');
}

/** The shopper has pressed the button that places the order. */
export function reportOrderButton(code: string) {
  AnalyticsTracker.trackButtonClicked('Secure checkout', 'COMPLETE PURCHASE', 'button', '23', 'a');
  const name = methodOfCode(code)?.paidAs;
  const checkout = checkoutForReports();
  if (!name || !checkout) return;
  const { lines, totals, coupon } = checkout;
  AnalyticsTracker.trackAddPaymentInfo(
    paidLinesOf(lines),
    marketProperties().currency ?? '',
    coupon || 'null',
    totals,
    name,
    deliveryKind(checkout),
    'Single Page Checkout',
  );
  reportProgress(3);
}

const reportError = (message: string, category: string, more = '') =>
  AnalyticsTracker.trackErrorOccured(
    analyticValueLimiter(message),
    `Cart ID: ${cartNumber() ?? ''}${more}`,
    SCREEN,
    category,
  );

export function reportRefusal({ about }: Refusal, text: string) {
  const { category, reason } = REFUSALS[about ?? 'basket'];
  reportError(reason ?? text, category, `-${category}`);
}

const FAILED_PAYMENTS: Partial<Record<PaymentType, string>> = {
  // The newer card service refuses a card before there is an order.
  cards_upapi: 'Card Token Request Failed',
  cards: 'Finish payment flow error',
};

export function reportFailedPayment(code: string) {
  const type = methodOfCode(code)?.type;
  const message = type && FAILED_PAYMENTS[type];
  if (message) reportError(message, 'Payment error');
}
