import type { Endpoint } from '../../api/call';
import {
  APPLEPAY_UPAPI_CUST,
  APPLEPAY_UPAPI_GUEST,
  GET_CARD_TOKEN,
  GET_MADA_CARD,
  GET_MADA_SAVED_CARD,
  KNET_INIT_DRUPAL,
  POST_CARD_CUST_UPAPI,
  POST_CARD_GUEST_UPAPI,
  POST_SAVED_CARD_UPAPI,
} from '../../api/payments';
import { HttpFailure } from '../../api/http';
import { callCart, request } from '../../api/request';
import { cardTokenPayload, isMadaCard, type CardType, type SavedCard } from '../../domain/payments/cards';
import {
  generatePayloadForCards,
  generateSelectedPaymentMethodPayload,
  methodOfCode,
  methodOfType,
} from '../../domain/payments/methods';
import type { PageKind } from '../../domain/payments/pages';
import { filled, needed, record } from '../../domain/read';
import { events } from '../../events';
import { t } from '../../i18n';
import { showAlert } from '../../platform/dialogs';
import { getGuestUserCartId, getGuestUserCartIdToken } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getCards, needsCode, payingCard } from '../../state/payments/cards';
import { getSelectedCountry } from '../../state/selection';
import { cartName } from '../basket/carts';
import { isCartCurrent } from '../basket/current';
import { requestApplePay } from './applePay';
import { cardInHand, codeInHand, forgetCards } from './cardInHand';
import { visitPage } from './pages';
import {
  CartChanged,
  Declined,
  PageLeft,
  placement,
  placeOrder,
  setPaymentMethod,
  type Placement,
} from './requests';
import {
  addPayment,
  denyPayments,
  orderPaidBefore,
  orderWith,
  removePayment,
  stateOf,
  unfinishedPayments,
  updatePayment,
  type UnfinishedPayment,
} from './unfinished';

/** The order's number; undefined when only the shop knows whether there is an order. */
type Outcome = Promise<number | undefined>;

const quiet = { quiet: true };

/** Whether the shopper still looks at the page on which they have pressed the button. */
let isAwaited = () => true;

/** Takes the shopper to the payment's page, and places the order when it has been paid there. */
async function payOnPage(payment: UnfinishedPayment): Outcome {
  const { url } = payment;
  const result = await visitPage(payment, async (end, isLeft) => {
    await updatePayment(url, { result: end });
    if (isLeft) events.emit('paymentEnded', {});
  });
  const ended = { ...payment, result };
  const { state, receipt } = await stateOf(ended);
  if (state === 'paid') return orderWith(ended, receipt);
  if (state === 'open') throw new PageLeft();
  await removePayment(url);
  const { transaction_id: transactionId, payment_id: paymentId, result: code } = receipt ?? {};
  throw new Declined(
    transactionId && t('knet_transaction_failed', { transactionId, paymentId, result: code }),
  );
}

/** Nobody is taken to a payment who has left the checkout meanwhile. */
async function beginOnPage(url: string, kind: PageKind, method: string, stateKey?: string): Outcome {
  if (!isAwaited()) return undefined;
  const payment = { url, kind, method, stateKey, cart: cartName(), startedAt: Date.now() };
  await addPayment(payment);
  return payOnPage(payment);
}

/** Takes the shopper to a page where the order asks for one. */
const complete = async ({ orderId, page }: Placement, method: string, kind: PageKind): Outcome =>
  page ? beginOnPage(page, kind, method) : orderId;

const KEEPS = { udf3: 'storeInVaultOnSuccess' };
const bankPage = record({ redirectUrl: needed(filled) });

/** Saudi debit cards are charged on a page of the bank, before there is an order. */
async function chargeMada(
  card: { cardToken: string; udf3?: string } | { cardId?: string; cvv: string },
  email: string,
) {
  const endpoint = 'cardToken' in card ? GET_MADA_CARD : GET_MADA_SAVED_CARD;
  const body = { udf1: 'MADA', ...card, email, chargeMode: 2, cartId: cartName() };
  const { redirectUrl } = await callCart(endpoint, endpoint, bankPage, { ...quiet, method: 'POST', body });
  return beginOnPage(redirectUrl, 'mada', 'checkout_com');
}

/** The newer card service charges the card and places the order in one request. */
async function payAtOnce(
  method: string,
  forGuest: () => Endpoint,
  forCustomer: () => Endpoint,
  body: object,
): Outcome {
  // A customer's session takes the place of this header.
  const headers = { Authorization: getGuestUserCartId() };
  const options = { ...quiet, method: 'POST', body, headers } as const;
  return complete(await callCart(forGuest, forCustomer, placement, options), method, 'card');
}

const cardToken = record({ id: needed(filled) });

async function payWithNewCard(type: CardType, email: string): Outcome {
  const card = cardInHand(type);
  if (!card) throw new HttpFailure('There is no card to pay with');
  const body = cardTokenPayload(type, card, {
    isGuest: isGuestUser(),
    cartId: getGuestUserCartIdToken()?.id,
    isFromList: getCards().typed?.isFromList,
  });
  if (type === 'cards_upapi') {
    return payAtOnce(methodOfType(type).code, POST_CARD_GUEST_UPAPI, POST_CARD_CUST_UPAPI, body);
  }
  const { id } = await request(GET_CARD_TOKEN(), cardToken, { ...quiet, method: 'POST', body });
  const keeps = 'udf3' in body ? KEEPS : {};
  const market = getMarketConfig();
  if (getSelectedCountry() === 'sau' && market && isMadaCard(card.number, market)) {
    return chargeMada({ cardToken: id, ...keeps }, email);
  }
  await setPaymentMethod(generatePayloadForCards('checkout_com', { card_token_id: id, ...keeps }), quiet);
  return complete(await placeOrder(), 'checkout_com', 'card');
}

async function payWithSavedCard(type: CardType, card: SavedCard, email: string): Outcome {
  const cvv = needsCode(getCards(), type, card) ? codeInHand() : '';
  const { public_hash, gateway_token } = card;
  if (type === 'cards_upapi') {
    const body = { public_hash, ...(cvv && { cvv }) };
    return payAtOnce(methodOfType(type).code, POST_SAVED_CARD_UPAPI, POST_SAVED_CARD_UPAPI, body);
  }
  if (cvv) return chargeMada({ cardId: gateway_token, ...KEEPS, cvv }, email);
  await setPaymentMethod(generatePayloadForCards('checkout_com_cc_vault', { public_hash }), quiet);
  return complete(await placeOrder(), 'checkout_com', 'card');
}

async function payWithApplePay(type: 'applepay' | 'applepay_upapi'): Outcome {
  const { code } = methodOfType(type);
  const token_data = await requestApplePay(type);
  if (type === 'applepay_upapi') {
    const cart = isGuestUser() && { cart_id: getGuestUserCartIdToken()?.id };
    const body = { type: 'applepay', token_data, ...cart };
    return payAtOnce(code, APPLEPAY_UPAPI_GUEST, APPLEPAY_UPAPI_CUST, body);
  }
  const { header, ...data } = token_data;
  await setPaymentMethod(generatePayloadForCards(code, { ...data, ...header }), quiet);
  return complete(await placeOrder(), code, 'card');
}

const knetPage = record({ url: needed(filled), state_key: needed(filled) });

async function payWithKnet(method: string): Outcome {
  const { url, state_key } = await request(KNET_INIT_DRUPAL(cartName()), knetPage, quiet);
  return beginOnPage(url, 'capture', method, state_key);
}

/** This cart's earlier payments: one that was made, or the newest that may still be made. */
async function earlierPayment() {
  let open: UnfinishedPayment | undefined;
  for (const payment of await unfinishedPayments()) {
    if (payment.cart !== cartName() || payment.isLate) continue;
    const { state, receipt } = await stateOf(payment);
    if (state === 'paid') return { order: () => orderWith(payment, receipt) };
    if (state === 'unpaid') await removePayment(payment.url);
    else if (!payment.isDenied) open ??= payment;
  }
  return { open };
}

const wantsToGoBack = () =>
  new Promise<boolean>((resolve) =>
    showAlert(
      t('payment_open'),
      t('payment_open_text'),
      [
        { text: t('payment_open_not_paid'), onPress: () => resolve(false) },
        { text: t('payment_open_go_back'), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    ),
  );

/** The page shows what the cart costs with its own payment method: another one may have changed the total since. */
async function returnToPage(payment: UnfinishedPayment): Outcome {
  await setPaymentMethod(generateSelectedPaymentMethodPayload(payment.method), quiet);
  return payOnPage(payment);
}

async function start(code: string, email: string): Outcome {
  const { order, open } = await earlierPayment();
  if (order) return order();
  if (open) {
    if (!isAwaited()) return undefined;
    if (await wantsToGoBack()) return returnToPage(open);
    await denyPayments(cartName());
    return start(code, email); // The payment may have ended meanwhile.
  }
  const isCurrent = await isCartCurrent().catch((cause) => {
    throw new CartChanged('The cart could not be read', { cause });
  });
  if (!isCurrent) throw new CartChanged();

  const type = methodOfCode(code)?.type;
  if (type === 'knet') return payWithKnet(code);
  if (type === 'cards' || type === 'cards_upapi') {
    const card = payingCard(getCards(), type);
    return card ? payWithSavedCard(type, card, email) : payWithNewCard(type, email);
  }
  if (type === 'applepay' || type === 'applepay_upapi') return payWithApplePay(type);
  return complete(await placeOrder(), code, 'order');
}

let running: Outcome | undefined;

/** One payment runs at a time. Who starts another one meanwhile gets the outcome of the first. */
const once = (payment: () => Outcome): Outcome =>
  (running ??= payment()
    .then((orderId) => {
      if (orderId) forgetCards();
      return orderId;
    })
    .finally(() => (running = undefined)));

/**
 * Pays the cart with the payment method that the shop has accepted for it, and places the order. Fails when the payment
 * was refused; there is no order then. `isFocused` returns whether the shopper still waits for it.
 */
export const pay = (code: string, email: string, isFocused = () => true) =>
  once(() => {
    isAwaited = isFocused;
    return start(code, email);
  });

/** Places the order for a payment that was made while nobody waited for it; undefined when there is none. */
export const orderPaid = () => once(orderPaidBefore);
