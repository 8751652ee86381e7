import { analyticValueLimiter } from '../../domain/analytics';
import type { Refusal } from '../../domain/checkout/refusals';
import { CATEGORIES, checkoutProgress } from '../../domain/checkout/reports';
import { methodOfCode } from '../../domain/payments/methods';
import { getCustomer } from '../../state/account';
import { getCartId, getCartItems, getCartTotal, getVoucherCode } from '../../state/basket';
import { getCheckout } from '../../state/checkoutPage';
import { isGuestUser } from '../../state/login';
import { AnalyticsTracker } from '../analytics';
import { codeForReports } from '../basket';
import { exponeaTrackEvent, surroundings } from '../customerData';
import { tellOfPurchases } from '../purchases';

// What the outside services hear of an order on its way. Nothing waits for them.

const SCREEN = 'Single Page Checkout';
const kindForReports = () => (getCheckout().isCollected ? 'Click and Collect' : 'Home Delivery');

function cartForReports() {
  const coupon = codeForReports(getVoucherCode());
  return { lines: getCartItems(), coupon, totals: getCartTotal(), currency: surroundings().currency ?? '' };
}

function reportProgress(step: 2 | 3) {
  const { lines, coupon, totals } = cartForReports();
  if (totals) exponeaTrackEvent('checkout', checkoutProgress(step, lines, totals, coupon, surroundings()));
}

export async function reportOpening() {
  AnalyticsTracker.trackScreenView('Secure Checkout');
  const { id } = getCustomer();
  if (!isGuestUser() && id) await tellOfPurchases(id);
  const { lines, currency, coupon, totals } = cartForReports();
  if (totals)
    AnalyticsTracker.trackBeginCheckout(lines, currency, coupon || 'null', totals, 'Secure Checkout');
}

/** It is known where the order goes. */
export function reportAddress() {
  const { lines, currency, coupon, totals } = cartForReports();
  const kind = kindForReports();
  if (totals) AnalyticsTracker.trackAddShippingInfo(lines, currency, coupon, totals, kind, kind, SCREEN);
  reportProgress(2);
}

export function reportPaymentChosen(code: string) {
  const name = methodOfCode(code)?.chosenAs;
  if (name) AnalyticsTracker.trackPaymentMethodSelected(name, 'Secure checkout');
}

/** The shopper has pressed the button that orders. */
export function reportPurchase(code: string) {
  AnalyticsTracker.trackButtonClicked('Secure checkout', 'COMPLETE PURCHASE', 'button', '23', 'a');
  const name = methodOfCode(code)?.paidAs;
  if (!name) return;
  const { lines, currency, coupon, totals } = cartForReports();
  if (totals) {
    const kind = kindForReports();
    AnalyticsTracker.trackAddPaymentInfo(lines, currency, coupon || 'null', totals, name, kind, SCREEN);
  }
  reportProgress(3);
}

export function reportRefusal({ about }: Refusal, text: string) {
  const category = CATEGORIES[about ?? 'basket'];
  const message = analyticValueLimiter(about === 'session' ? '401 Unauthorized' : text);
  const code = `Cart ID: ${getCartId()}-${category}`;
  AnalyticsTracker.trackErrorOccured(message, code, 'Secure Checkout', category);
}
