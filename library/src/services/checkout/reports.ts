import { analyticValueLimiter } from '../../domain/analytics';
import type { Refusal } from '../../domain/checkout/refusals';
import {
  bought,
  checkoutProgress,
  deliveryKind,
  REFUSALS,
  shippingInfo,
} from '../../domain/checkout/reports';
import type { CheckoutDraft } from '../../domain/checkout/steps';
import { methodOfCode } from '../../domain/payments/methods';
import { analytics } from '../../platform/sdk/analytics';
import { getCustomer } from '../../state/account';
import { getCartId, getCartItems, getCartTotal, getVoucherCode } from '../../state/basket/cart';
import { getCheckout } from '../../state/checkout';
import { isGuestUser } from '../../state/login';
import { AnalyticsTracker } from '../analytics/tracker';
import { codeForReports } from '../basket/refusals';
import { exponeaTrackEvent, surroundings } from '../analytics/customerData';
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
  if (checkout) exponeaTrackEvent('checkout', checkoutProgress(step, checkout, surroundings()));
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
  const { currency = '' } = surroundings();
  AnalyticsTracker.trackBeginCheckout(bought(lines), currency, coupon || 'null', totals, SCREEN);
}

/** Reports the address once, and again when it changes. */
export function reportAddress({ delivery }: CheckoutDraft) {
  const address = JSON.stringify(delivery);
  if (address === reportedAddress) return;
  reportedAddress = address;
  const checkout = checkoutForReports();
  const told = checkout && shippingInfo(checkout, surroundings().currency ?? '');
  if (told) analytics.logEvent('add_shipping_info', told);
  reportProgress(2);
}

export function reportPaymentChosen(code: string) {
  const name = methodOfCode(code)?.chosenAs;
  if (name) AnalyticsTracker.trackPaymentMethodSelected(name, 'Secure checkout');
}

/** The shopper has pressed the button that places the order. */
export function reportPurchase(code: string) {
  AnalyticsTracker.trackButtonClicked('Secure checkout', 'COMPLETE PURCHASE', 'button', '23', 'a');
  const name = methodOfCode(code)?.paidAs;
  const checkout = checkoutForReports();
  if (!name || !checkout) return;
  const { lines, totals, coupon } = checkout;
  AnalyticsTracker.trackAddPaymentInfo(
    bought(lines),
    surroundings().currency ?? '',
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
    `Cart ID: ${getCartId()}${more}`,
    SCREEN,
    category,
  );

export function reportRefusal({ about }: Refusal, text: string) {
  const { category, reason } = REFUSALS[about ?? 'basket'];
  reportError(reason ?? text, category, `-${category}`);
}

/** The newer card service refuses a card before there is an order. */
export function reportFailedPayment(code: string) {
  if (methodOfCode(code)?.type === 'cards_upapi') reportError('Card Token Request Failed', 'Payment error');
}
