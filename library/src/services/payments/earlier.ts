import { isRefusal, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { declinesPayment } from '../../domain/checkout/refusals';
import { generatePayloadForCards, generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { number } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { orElse } from '../../platform/failures';
import { inTurn } from '../../platform/inTurn';
import { stepForgotten } from '../../state/checkout';
import { currentSession } from '../../state/login';
import { store } from '../../state/store';
import { cartName } from '../basket/carts';
import { agreementAtShop, isSameAmount, isSameOrder, type Agreement } from './agreement';
import { askKnet, attachReceipt, type Ending, type Receipt } from './knet';
import { paymentsBegun, removePayment, updatePayment, type Payment } from './ledger';
import { askPage, isVisited } from './pages';
import { CartChanged, PaidOnly, placeOrder, setPaymentMethod, Withdrawn, type PlacedOrder } from './requests';
import { forgetUnpaid, requestedOrder, requestOrder } from './requestedOrder';

// Payments of which the end was not awaited, or not learnt

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const isPast = ({ startedAt }: Payment) => Date.now() > startedAt + DAY;

export async function endingOf({ stateKey, result }: Payment): Promise<Ending> {
  if (stateKey) return askKnet(stateKey, !!result);
  return { state: result ? (result.isPaid ? 'paid' : 'unpaid') : 'open' };
}

/**
 * For when KNET, or the page itself, has said that it is not paid yet. What is so after a day never will be; it is said
 * twice, since the phone's clock may have been wrong at first.
 */
async function seenUnpaid(payment: Payment) {
  const { url, unpaidAt } = payment;
  if (!isPast(payment)) return;
  if (!unpaidAt) await updatePayment(url, { unpaidAt: Date.now() });
  else if (Date.now() > unpaidAt + HOUR) await endUnpaid(url);
}

/** Answers that are under way, by the URLs of the pages. */
const answers = new Map<string, ReturnType<typeof askPage>>();

async function ask(payment: Payment) {
  const answer = await askPage(payment);
  if (answer === 'unpaid') await seenUnpaid(payment);
  else if (answer) await updatePayment(payment.url, { result: answer });
  return answer;
}

/**
 * How the page of a payment has ended; undefined when it doesn't answer. One without a result is opened once more, out of
 * sight. The bank may send another code then: all who ask share one such page, and there is none while the shopper looks at
 * it in any tab.
 */
export async function endOfPage(payment: Payment) {
  const { url, result } = payment;
  if (result || (await isVisited(url))) return result;
  const answer = answers.get(url) ?? ask(payment).finally(() => answers.delete(url));
  answers.set(url, answer);
  return answer;
}

/**
 * Asks the pages that the shopper has left, or that were lost; only at the start also one on which nothing was done, or that
 * is older than a day.
 */
export async function askPages({ isStart = false } = {}) {
  const payments = await paymentsBegun();
  const isAsked = (payment: Payment) =>
    !payment.stateKey && (isStart || !(payment.isUntouched || isPast(payment)));
  await Promise.all(payments.filter(isAsked).map(endOfPage));
}

/** Nothing was paid on a page, and nothing will be. */
export async function endUnpaid(url: string) {
  await forgetUnpaid(url);
  await removePayment(url);
}

/** Payments of which the shopper is being told that they pay no order. */
const told = new Set<string>();

/** The payments that were made, those for the present cart first, and the newest for it that may still be made. */
export async function earlierPayments() {
  const paid: (Payment & { receipt?: Receipt })[] = [];
  let open: Payment | undefined;
  for (const payment of await paymentsBegun()) {
    const { url, cart, order, result, isDenied } = payment;
    if (told.has(url)) continue;
    const { state, receipt } = await endingOf(payment);
    const isCurrent = cart === cartName();
    const isShown = order !== undefined && `${order}` === result?.orderId;
    if (state === 'unpaid') await endUnpaid(url);
    else if (isShown) await removePayment(url);
    else if (state === 'paid') paid[isCurrent ? 'unshift' : 'push']({ ...payment, receipt });
    else {
      if (receipt) await seenUnpaid(payment);
      if (isCurrent && !isDenied) open ??= payment;
    }
  }
  return { paid, open };
}

/** Tells the shopper of money that pays no order, in one tab, and forgets it once they have read that. */
function tell(url: string) {
  told.add(url);
  return inTurn('tell of a payment', async () => {
    if ((await paymentsBegun()).some((payment) => payment.url === url)) {
      await new Promise<void>((resolve) =>
        showAlert(t('payment_unusable'), undefined, [{ text: t('ok'), onPress: () => resolve() }], {
          cancelable: false,
        }),
      );
      await removePayment(url);
    }
    told.delete(url);
  });
}

function giveUp(url: string, reason: unknown = new Withdrawn()): never {
  // The shop may have set its method for the cart: the one on the page is sent again.
  store.dispatch(stepForgotten('payment'));
  void tell(url);
  throw reason;
}

/**
 * Places the order for a payment that was made. Resolves with undefined when only the shop knows its number. `shown` is what
 * the shopper has agreed to since. Money that can't pay for it is given up, and the shopper is told.
 */
export const orderWith = (
  { url, receipt }: { url: string; receipt?: Receipt },
  shown?: Agreement,
  session = currentSession(),
) =>
  inTurn('order', async (): Promise<PlacedOrder | undefined> => {
    const payment = (await paymentsBegun()).find((begun) => begun.url === url);
    if (!payment) return undefined; // Another tab has ordered with it.
    const { owner, cart, email, method, result, agreed } = payment;
    if (result?.orderId) return { orderId: number(result.orderId)!, owner, cart, email, payment: url };

    const atShop = await agreementAtShop(session, cart).catch((cause) => {
      throw new PaidOnly('The cart could not be read', { cause });
    });
    const proof = result?.token ?? receipt;
    if (!atShop && (await requestedOrder(cart))) return undefined;
    if (!atShop || !proof || !isSameAmount(agreed, atShop)) return giveUp(url);
    if (!isSameOrder({ ...(shown ?? agreed), fee: undefined }, atShop)) throw new CartChanged();
    try {
      const payload = result?.token
        ? generatePayloadForCards(method, { cko_payment_token: result.token })
        : generateSelectedPaymentMethodPayload(method);
      await setPaymentMethod(session, payload, { quiet: true });
      const { order } = await requestOrder(payment, () => placeOrder(session), url);
      if (order && receipt) attachReceipt(order.orderId, receipt).catch(orElse(undefined));
      return order;
    } catch (failure) {
      // After a new sign-in the shop may accept it.
      if (session.signal.aborted || !isRefusal(failure) || statusOf(failure) === 401)
        throw new PaidOnly('The order has failed', { cause: failure });
      const isDeclined = failure instanceof HttpFailure && declinesPayment(failure.response?.data);
      return giveUp(url, isDeclined ? undefined : failure);
    }
  });

/** Places the order for a payment that was made while nobody waited for it; undefined when there is none. */
export async function orderPaid(session = currentSession()) {
  for (const payment of (await earlierPayments()).paid) {
    try {
      const order = await orderWith(payment, undefined, session);
      if (order) return order;
    } catch (failure) {
      if (!(failure instanceof Withdrawn)) throw failure;
    }
  }
}
