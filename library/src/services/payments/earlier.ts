import { isRefusal, statusOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { declinesPayment } from '../../domain/checkout/refusals';
import { generatePayloadForCards, generateSelectedPaymentMethodPayload } from '../../domain/payments/methods';
import { number } from '../../domain/read';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { inTurn } from '../../platform/inTurn';
import { stepForgotten } from '../../state/checkout';
import { store } from '../../state/store';
import { cartName } from '../basket/carts';
import { agreementAtShop, isSameAmount, isSameOrder, type Agreement } from './agreement';
import { askKnet, attachReceipt, type Ending, type Receipt } from './knet';
import { paymentsBegun, removePayment, updatePayment, type Payment } from './ledger';
import { askPage, visitedPage } from './pages';
import {
  CartChanged,
  placeOrder,
  setPaymentMethod,
  Withdrawn,
  type PlacedOrder,
  type Purchase,
} from './requests';

// Payments of which the end was not awaited, or not learnt

const DAY = 24 * 60 * 60 * 1000;

export async function endingOf({ stateKey, result }: Payment): Promise<Ending> {
  if (stateKey) return askKnet(stateKey, !!result);
  return { state: result ? (result.isPaid ? 'paid' : 'unpaid') : 'open' };
}

let asking: Promise<unknown> | undefined;

/**
 * Finds out how pages have ended that the shopper has left, or that were lost. A bank may send another code for a page
 * that is opened again: none is while the shopper looks at it, and one on which nothing was done only at the start.
 */
export const askPages = ({ isStart = false } = {}) =>
  (asking ??= paymentsBegun()
    .then((payments) =>
      payments.filter(
        ({ url, stateKey, result, isUntouched }) =>
          !stateKey && !result && url !== visitedPage()?.url && (isStart || !isUntouched),
      ),
    )
    .then((missed) =>
      Promise.all(
        missed.map(async (payment) => {
          const result = await askPage(payment);
          if (result) await updatePayment(payment.url, { result });
        }),
      ),
    )
    .finally(() => (asking = undefined)));

/** Payments of which the shopper is being told that they pay no order. */
const told = new Set<string>();

/** The payments that were made, those for the present cart first, and the newest for it that may still be made. */
export async function earlierPayments() {
  const paid: (Payment & { receipt?: Receipt })[] = [];
  let open: Payment | undefined;
  for (const payment of await paymentsBegun()) {
    const { url, cart, order, result, startedAt, isDenied } = payment;
    if (told.has(url)) continue;
    const { state, receipt } = await endingOf(payment);
    const isCurrent = cart === cartName();
    const isShown = order !== undefined && `${order}` === result?.orderId;
    // What has not ended within a day never does.
    if (state === 'unpaid' || isShown || (state === 'open' && startedAt < Date.now() - DAY)) {
      await removePayment(url);
    } else if (state === 'paid') paid[isCurrent ? 'unshift' : 'push']({ ...payment, receipt });
    else if (isCurrent && !isDenied) open ??= payment;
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

async function giveUp(url: string, reason: unknown = new Withdrawn()): Promise<never> {
  // The shop may have set its method for the cart: the one on the page is sent again.
  store.dispatch(stepForgotten('payment'));
  await updatePayment(url, { isUsed: false });
  void tell(url);
  throw reason;
}

/**
 * Places the order for a payment that was made. Resolves with undefined when only the shop knows its number. `shown` is what
 * the shopper has agreed to since. Money that can't pay for it is given up, and the shopper is told.
 */
export const orderWith = ({ url, receipt }: { url: string; receipt?: Receipt }, shown?: Agreement) =>
  inTurn('order', async (): Promise<PlacedOrder | undefined> => {
    const payment = (await paymentsBegun()).find((begun) => begun.url === url);
    if (!payment) return undefined; // Another tab has ordered with it.
    const { owner, cart, email, method, result, agreed, isUsed } = payment;
    if (result?.orderId) return { orderId: number(result.orderId)!, owner, cart, email };

    const atShop = await agreementAtShop(cart).catch((cause) => {
      throw new CartChanged('The cart could not be read', { cause });
    });
    const proof = result?.token ?? receipt;
    if (!atShop && (isUsed || !proof)) return void (await removePayment(url));
    if (!atShop || !proof || !isSameAmount(agreed, atShop)) return giveUp(url);
    if (!isSameOrder({ ...(shown ?? agreed), fee: undefined }, atShop)) throw new CartChanged();
    try {
      const payload = result?.token
        ? generatePayloadForCards(method, { cko_payment_token: result.token })
        : generateSelectedPaymentMethodPayload(method);
      await setPaymentMethod(payload, { quiet: true });
      await updatePayment(url, { isUsed: true });
      const { orderId } = await placeOrder();
      if (!orderId) return undefined;
      await updatePayment(url, { result: { isPaid: true, ...result, orderId: `${orderId}` } });
      if (receipt) attachReceipt(orderId, receipt).catch(() => undefined);
      return { orderId, owner, cart, email };
    } catch (failure) {
      // After a new sign-in the shop may accept it.
      if (!isRefusal(failure) || statusOf(failure) === 401) throw failure;
      const isDeclined = failure instanceof HttpFailure && declinesPayment(failure.response?.data);
      return giveUp(url, isDeclined ? undefined : failure);
    }
  });

type Order = () => Promise<PlacedOrder | undefined>;

/**
 * Places the order for a payment that was made while nobody waited for it; undefined when there is none. `request` is handed
 * what places it, and for whom.
 */
export async function orderPaid(request = (_: Purchase, order: Order) => order()) {
  for (const payment of (await earlierPayments()).paid) {
    try {
      const order = await request(payment, () => orderWith(payment));
      if (order) return order;
    } catch (failure) {
      if (!(failure instanceof Withdrawn)) throw failure;
    }
  }
}
