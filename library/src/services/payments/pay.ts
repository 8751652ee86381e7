import { generateSelectedPaymentMethodPayload, methodOfCode } from '../../domain/payments/methods';
import { events } from '../../events';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { currentSession, type Session } from '../../state/login';
import { cartKey } from '../basket/carts';
import { isSameAmount, type Agreement } from './agreement';
import { begin, ensureCartUnchanged, type PaymentStart } from './begin';
import { forgetCards } from './typedCard';
import {
  checkPaymentPages,
  refreshEarlierPayments,
  endingOf,
  isResultMissed,
  placeOrderForPayment,
} from './earlier';
import {
  addPayment,
  keepPageResult,
  markPaymentsDenied,
  removeUnpaidPayment,
  updatePayment,
  type Payment,
} from './ledger';
import { brokenPages, closePage, endVisit, visitPage } from './pages';
import {
  Declined,
  PageLeft,
  setPaymentMethod,
  PaymentCancelled,
  type PlacedOrder,
  type Press,
} from './requests';

/** Undefined when the app has not learnt of an order: the caller then has to look for one. */
type PaymentOutcome = Promise<PlacedOrder | undefined>;

const quiet = { quiet: true };

/** Takes the shopper to the payment's page. The ledger keeps the page's result, even if they have left the page by then. */
function visit(payment: Payment) {
  const { cart } = payment;
  return visitPage(payment, async (end, isLeft) => {
    await keepPageResult(payment, end);
    if (!isLeft) return;
    // The shopper may be on another payment page by now, and must not pay for this cart again.
    if (cart === cartKey() && (await endingOf({ ...payment, result: end })).state === 'paid') endVisit();
    events.emit('paymentEnded', {});
  });
}

/** Takes the shopper to the payment's page, and places the order when it has been paid there. */
async function payOnPage(payment: Payment, { agreed, session }: Press): PaymentOutcome {
  const { url } = payment;
  const result = await visit(payment);
  // A page that stays open after a refusal has not ended: the shopper may have tried again there.
  const isRefused = !!result?.staysOpen;
  const { state, receipt } = await endingOf(isRefused ? payment : { ...payment, result });
  if (state === 'paid') return placeOrderForPayment({ url, receipt }, agreed, session);
  if (state === 'unpaid') await removeUnpaidPayment(payment);
  else if (isRefused && !brokenPages.has(url)) await updatePayment(url, { isDenied: true });
  else {
    const [earlier] = (await refreshEarlierPayments()).paid;
    if (earlier) return placeOrderForPayment(earlier, agreed, session);
    throw new PageLeft();
  }
  const { transaction_id: transactionId, payment_id: paymentId = '', result: code = '' } = receipt ?? {};
  throw new Declined(
    transactionId && t('knet_transaction_failed', { transactionId, paymentId, result: code }),
  );
}

/** Takes the shopper to the page of a new payment, unless they have left the checkout meanwhile. */
async function beginOnPage(url: string, begun: PaymentStart, press: Press): PaymentOutcome {
  const { owner, cart, email, agreed, code, isFocused } = press;
  if (!isFocused()) return undefined;
  const { kind = 'card', stateKey, method = methodOfCode(code)?.code ?? code } = begun;
  const payment = { owner, cart, email, agreed, url, kind, method, stateKey, startedAt: Date.now() };
  await addPayment(payment);
  return payOnPage(payment, press);
}

/**
 * Asks the shopper about a payment page that they have left. Resolves with undefined if they say that they have not paid
 * there, and with 'goes back' if they want to return to the page. If the page shows another amount than the order has now, it
 * can't be opened again: the second button then only closes the alert, and this resolves with 'waits'. The same applies while
 * the order's amount is not known, and `now` is missing.
 */
export async function askShopperAboutPage({ url, agreed }: Payment, now?: Agreement) {
  const isOutdated = !now || !isSameAmount(agreed, now);
  const answer = await new Promise<'unpaid' | 'other'>((resolve) =>
    showAlert(
      t('payment_open'),
      t(isOutdated ? 'payment_open_changed' : 'payment_open_text'),
      [
        { text: t('payment_open_not_paid'), onPress: () => resolve('unpaid') },
        { text: t(isOutdated ? 'cancel' : 'payment_open_go_back'), onPress: () => resolve('other') },
      ],
      { cancelable: false },
    ),
  );
  if (answer !== 'unpaid') return isOutdated ? 'waits' : 'goes back';
  await markPaymentsDenied(cartKey());
  const isBroken = brokenPages.has(url);
  await checkPaymentPages(); // The shopper may be wrong if the connection has broken while they paid.
  if (isBroken) brokenPages.add(url); // The bank may still be at work, so the app looks once more later.
}

/**
 * To be called before a payment page is opened again. Gives the cart the payment's own method again, and fails if the shop now
 * asks for another amount than the page does.
 */
async function prepareReturn(payment: Payment, session: Session) {
  const { url, method, agreed } = payment;
  const { total, byPoints } = agreed;
  if (isResultMissed(payment)) closePage(url); // An iPhone still shows the last page, and would not load it again.
  await setPaymentMethod(session, generateSelectedPaymentMethodPayload(method), quiet);
  await ensureCartUnchanged({ session, agreed: { total, byPoints } });
}

/** Takes the shopper back to a payment page, unless they have left the checkout meanwhile. */
async function returnToPage(payment: Payment, press: Press): PaymentOutcome {
  await prepareReturn(payment, press.session);
  // The payment may have ended meanwhile. A declined one is forgotten: what is paid on its page then would not be ordered.
  const { paid, open } = await refreshEarlierPayments();
  if (paid.length) return placeOrderForPayment(paid[0], press.agreed, press.session);
  if (open?.url !== payment.url) throw new Declined();
  return press.isFocused() ? payOnPage(payment, press) : undefined;
}

/** Takes the shopper back to a payment page from outside the checkout. If they pay there, the order is placed later. */
export async function visitAgain(payment: Payment) {
  await prepareReturn(payment, currentSession());
  if ((await refreshEarlierPayments()).open?.url === payment.url) await visit(payment);
}

async function payAnew(press: Press): PaymentOutcome {
  // Another tab may have chosen another method for the cart.
  await setPaymentMethod(press.session, generateSelectedPaymentMethodPayload(press.code), quiet);
  await ensureCartUnchanged(press);
  const begun = await begin(press);
  return begun.page ? beginOnPage(begun.page, begun, press) : begun.order;
}

/**
 * Uses an earlier payment for the order, if there is one. If an earlier payment may still be made, the shopper is asked about
 * it before anything else is charged.
 */
async function payOnce(press: Press): PaymentOutcome {
  const { paid, open } = await refreshEarlierPayments();
  if (paid.length) return placeOrderForPayment(paid[0], press.agreed, press.session);
  if (!open) return payAnew(press);
  if (!press.isFocused()) return undefined;
  const answer = press.goesBack ? 'goes back' : await askShopperAboutPage(open, press.agreed);
  if (answer === 'waits') throw new PaymentCancelled();
  // The payment may have ended meanwhile.
  const isPaid = !!answer && (await refreshEarlierPayments()).paid.length > 0;
  return answer && !isPaid ? returnToPage(open, press) : payOnce(press);
}

/**
 * Pays the cart with the payment method that the shop has accepted for it, and places the order that the shopper has seen.
 * Fails when the payment was refused; there is no order then.
 */
export async function pay(press: Press): PaymentOutcome {
  const placed = await payOnce(press);
  if (placed) forgetCards();
  return placed;
}
