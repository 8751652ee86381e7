import { isFinalRefusal, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { isPaymentDeclined } from '../../domain/checkout/refusals';
import {
  generatePayloadForCards,
  generateSelectedPaymentMethodPayload,
  methodOfCode,
} from '../../domain/payments/methods';
import { number } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { inTurn } from '../../platform/inTurn';
import { getCheckout, pointsChangeEnded, refusalChanged, stepForgotten } from '../../state/checkout';
import { currentSession, type Session } from '../../state/login';
import { store } from '../../state/store';
import { requestCustomer } from '../account';
import { cartKey } from '../basket/carts';
import { fetchAgreementAtShop, isSameAmount, isSameOrder, type Agreement } from './agreement';
import { askKnet, attachReceipt, type Ending, type Receipt } from './knet';
import {
  findOwnPayments,
  keepPageResult,
  paymentsFor,
  removePayment,
  removeUnpaidPayment,
  updatePayment,
  type Payment,
} from './ledger';
import { brokenPages, isOpen, isVisited, openHiddenPage, visitedPage } from './pages';
import {
  PaidCartChanged,
  PaidOnly,
  placeOrder,
  setPaymentMethod,
  PaymentCancelled,
  type PlacedOrder,
} from './requests';
import { findRequestedOrder, isBeingOrdered, requestOrder } from './requestedOrder';

// Earlier payments: the app did not wait until they ended, or did not learn how they ended

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const isPast = ({ startedAt }: Payment) => Date.now() > startedAt + DAY;

export async function endingOf({ stateKey, result }: Payment): Promise<Ending> {
  if (stateKey) return askKnet(stateKey, !!result);
  return { state: result ? (result.isPaid ? 'paid' : 'unpaid') : 'open' };
}

/**
 * To be called when KNET or the page has answered that nothing has been paid yet. A payment that began more than a day ago
 * will not be made any more. It is removed only when the same answer comes again more than an hour later: the first time, the
 * phone's clock may have been wrong. A requested order stays: the page may have placed it, and show an error since then.
 */
async function recordUnpaid(payment: Payment) {
  const { url, unpaidAt } = payment;
  if (!isPast(payment)) return;
  if (!unpaidAt) await updatePayment(url, { unpaidAt: Date.now() });
  else if (Date.now() > unpaidAt + HOUR) await removePayment(url);
}

/** The running calls of `recordPageResult`, by the URLs of the pages. */
const runningChecks = new Map<string, ReturnType<typeof openHiddenPage>>();

async function recordPageResult(payment: Payment) {
  const answer = await openHiddenPage(payment);
  // The page that the shopper has left is still loaded, and may have reported its result meanwhile.
  const known = (await paymentsFor(payment.cart)).find(({ url }) => url === payment.url);
  if (known?.result) return known.result;
  // The page of a payment that was made may show an error when it is opened again, so a refusal proves nothing, either.
  if (answer === 'unpaid') await recordUnpaid(payment);
  else if (answer) await keepPageResult(payment, answer);
  return answer;
}

/**
 * How the page of a payment has ended: its result, 'unpaid' if nothing has been paid there yet, or undefined if that is not
 * known. A page without a result is opened once more, hidden from the shopper. The bank may then send the shopper another
 * code. So simultaneous calls in one tab share a hidden page, and none is opened while the shopper looks at the page in any
 * tab.
 */
export async function checkPaymentPage(payment: Payment) {
  const { url, stateKey, result } = payment;
  if (result || stateKey || (await isVisited(url))) return result;
  const answer = runningChecks.get(url) ?? recordPageResult(payment).finally(() => runningChecks.delete(url));
  runningChecks.set(url, answer);
  return answer;
}

/**
 * Whether the page's connection has broken, and nothing else tells how the payment has ended: only the page tells whether a
 * payment with the older card service was made, and only the app can place its order.
 */
export const isResultMissed = ({ url, method }: Payment) =>
  brokenPages.has(url) && methodOfCode(method)?.type === 'cards';

/**
 * Finds out how payment pages have ended: all that are no longer loaded, or only those that need it because their connection
 * has broken. Does nothing while the shopper is on another payment page, where a code for an old payment would be
 * mistaken for the new one.
 */
export async function checkPaymentPages(checksAll = false) {
  if (visitedPage()) return;
  const isDue = (payment: Payment) => (checksAll && !isOpen(payment.url)) || isResultMissed(payment);
  await Promise.all((await findOwnPayments()).filter(isDue).map(checkPaymentPage));
}

/** The URLs of payments that can't pay an order, as long as the alert that says so is open. */
const unusablePayments = new Set<string>();

/**
 * `paid` are the payments that were made, those for the present cart first. `open` is the newest payment for the present
 * cart that may still be made, apart from payments with `isDenied`.
 */
export async function refreshEarlierPayments() {
  const paid: (Payment & { receipt?: Receipt })[] = [];
  let open: Payment | undefined;
  for (const payment of await findOwnPayments()) {
    const { url, cart, order, result, isDenied } = payment;
    const isCurrent = cart === cartKey();
    // The app still looks for the order of another cart, which must not hold up this one.
    const isOrdered = !isCurrent && !!(await findRequestedOrder(cart));
    if (unusablePayments.has(url) || isOrdered) continue;
    const { state, receipt } = await endingOf(payment);
    const isOrderShown = order !== undefined && `${order}` === result?.orderId;
    if (state === 'unpaid') await removeUnpaidPayment(payment);
    else if (isOrderShown) await removePayment(url);
    else if (state === 'paid') paid[isCurrent ? 'unshift' : 'push']({ ...payment, receipt });
    else {
      if (receipt) await recordUnpaid(payment);
      if (isCurrent && !isDenied) open ??= payment;
    }
  }
  return { paid, open };
}

/** Tells the shopper, in one tab only, that a payment can't pay an order. Removes the payment when they close the alert. */
function showUnusableAlert(url: string) {
  unusablePayments.add(url);
  return inTurn('tell of a payment', async () => {
    if ((await findOwnPayments()).some((payment) => payment.url === url)) {
      await new Promise<void>((resolve) =>
        showAlert(t('payment_unusable'), undefined, [{ text: t('ok'), onPress: () => resolve() }], {
          cancelable: false,
        }),
      );
      await removePayment(url);
    }
    unusablePayments.delete(url);
  });
}

function giveUp(url: string, reason: unknown = new PaymentCancelled()): never {
  // The cart may have the method of this payment now, so the method that the checkout shows is sent again.
  store.dispatch(stepForgotten('paymentMethod'));
  // The page may still say that the order has been paid.
  if (getCheckout().refusal?.key === 'payment_made') store.dispatch(refusalChanged());
  if (getCheckout().pointsFailure === t('payment_made')) store.dispatch(pointsChangeEnded());
  void showUnusableAlert(url);
  throw reason;
}

/** A 401 can also mean that the shop refuses the payment. The session has not ended if the customer's record still loads. */
const maySessionHaveEnded = async (failure: unknown, session: Session) =>
  statusOf(failure) === 401 &&
  !session.isGuest &&
  requestCustomer(session).then(
    () => false,
    () => true,
  );

/**
 * Places the order for a payment that was made. Resolves with undefined when the app doesn't learn the order's id. `shown` is
 * what the checkout showed when its button was last pressed; by default, what it showed when the payment began. A payment that
 * can't pay for the cart is given up, and the shopper is told.
 */
export const placeOrderForPayment = (
  { url, receipt }: { url: string; receipt?: Receipt },
  shown?: Agreement,
  session = currentSession(),
) =>
  inTurn('order', async (): Promise<PlacedOrder | undefined> => {
    const payment = (await findOwnPayments()).find((begun) => begun.url === url);
    if (!payment) return undefined; // Another tab has ordered with it.
    const { owner, cart, email, method, result, agreed } = payment;
    if (result?.orderId) return { orderId: number(result.orderId)!, owner, cart, email, payment: url };
    if (await isBeingOrdered(cart)) return undefined;

    const atShop = await fetchAgreementAtShop(session, cart).catch((cause) => {
      throw new PaidOnly('The cart could not be read', { cause });
    });
    const proof = result?.token ?? receipt;
    if (!atShop && (await findRequestedOrder(cart))) return undefined;
    if (!atShop || !proof || !isSameAmount(agreed, atShop)) return giveUp(url);
    // The fee for cash isn't compared: the payment's own method is set below.
    if (!isSameOrder({ ...(shown ?? agreed), fee: undefined }, atShop)) throw new PaidCartChanged();
    try {
      const payload = result?.token
        ? generatePayloadForCards(method, { cko_payment_token: result.token })
        : generateSelectedPaymentMethodPayload(method);
      await setPaymentMethod(session, payload, { quiet: true });
      const { order } = await requestOrder(payment, () => placeOrder(session), url);
      if (order && receipt) attachReceipt(order.orderId, receipt).catch(orElse(undefined));
      return order;
    } catch (failure) {
      const isOpen = !isFinalRefusal(failure) || (await maySessionHaveEnded(failure, session));
      // After a new sign-in the shop may accept the same request.
      if (session.signal.aborted || isOpen) throw new PaidOnly('The order has failed', { cause: failure });
      const isDeclined =
        failure instanceof HttpFailure &&
        (statusOf(failure) === 401 || isPaymentDeclined(failure.response?.data));
      return giveUp(url, isDeclined ? undefined : failure);
    }
  });

/** Places the order for an earlier payment that has no order yet; undefined when there is none. */
export async function placePaidOrder(session = currentSession()) {
  for (const payment of (await refreshEarlierPayments()).paid) {
    try {
      const order = await placeOrderForPayment(payment, undefined, session);
      if (order) return order;
    } catch (failure) {
      if (!(failure instanceof PaymentCancelled)) throw failure;
    }
  }
}
