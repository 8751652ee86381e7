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
import { currentSession, isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getCards, needsCode, payingCard } from '../../state/payments/cards';
import { getSelectedCountry } from '../../state/selection';
import { cartName } from '../basket/carts';
import { agreementAtShop, isSameOrder, type Agreement } from './agreement';
import { requestApplePay } from './applePay';
import { cardInHand, codeInHand, forgetCards } from './cardInHand';
import { askPages, earlierPayments, endingOf, orderWith } from './earlier';
import { addPayment, denyPayments, removePayment, updatePayment, type Payment } from './ledger';
import { endVisit, visitPage } from './pages';
import {
  CartChanged,
  CartGone,
  Declined,
  PageLeft,
  placement,
  placeOrder,
  setPaymentMethod,
  type PlacedOrder,
  type Placement,
  type Purchase,
} from './requests';

/** The shopper has pressed the button that places the order. */
export interface Press extends Purchase {
  /** The code of the payment method. */
  code: string;
  /** What stood on the page. */
  agreed: Agreement;
  /** Whether the shopper still waits on that page. */
  isFocused: () => boolean;
}

/** Undefined when only the shop knows whether there is an order. */
type Outcome = Promise<PlacedOrder | undefined>;

const quiet = { quiet: true };

/** Takes the shopper to the payment's page, and places the order when it has been paid there. */
async function payOnPage(payment: Payment, { agreed }: Press): Outcome {
  const { url, cart } = payment;
  let isUntouched: boolean | undefined;
  const result = await visitPage(payment, {
    onAddress(address) {
      if (isUntouched === false || isUntouched === (address === url)) return;
      isUntouched = address === url;
      void updatePayment(url, { isUntouched });
    },
    async onEnd(end, isLeft) {
      await updatePayment(url, { result: end });
      if (!isLeft) return;
      // Nobody pays on another page for what is paid already.
      if (cart === cartName() && (await endingOf({ ...payment, result: end })).state === 'paid') endVisit();
      events.emit('paymentEnded', {});
    },
  });
  const { state, receipt } = await endingOf({ ...payment, result });
  if (state === 'paid') return orderWith({ url, receipt }, agreed);
  if (state === 'open') {
    const [earlier] = (await earlierPayments()).paid;
    if (earlier) return orderWith(earlier, agreed);
    throw new PageLeft();
  }
  await removePayment(url);
  const { transaction_id: transactionId, payment_id: paymentId, result: code } = receipt ?? {};
  throw new Declined(
    transactionId && t('knet_transaction_failed', { transactionId, paymentId, result: code }),
  );
}

/** Nobody is taken to a payment who has left the checkout meanwhile. */
async function beginOnPage(url: string, kind: PageKind, press: Press, stateKey?: string): Outcome {
  const { code, isFocused, ...terms } = press;
  if (!isFocused()) return undefined;
  const method = methodOfCode(code)?.code ?? code;
  const payment = { ...terms, url, kind, method, stateKey, startedAt: Date.now() };
  await addPayment(payment);
  return payOnPage(payment, press);
}

/** Takes the shopper to a page where the order asks for one. */
async function complete({ orderId, page }: Placement, kind: PageKind, press: Press): Outcome {
  if (page) return beginOnPage(page, kind, press);
  const { owner, cart, email } = press;
  return orderId === undefined ? undefined : { orderId, owner, cart, email };
}

const KEEPS = { udf3: 'storeInVaultOnSuccess' };
const bankPage = record({ redirectUrl: needed(filled) });

/** Saudi debit cards are charged on a page of the bank, before there is an order. */
async function chargeMada(
  card: { cardToken: string; udf3?: string } | { cardId?: string; cvv: string },
  press: Press,
) {
  const endpoint = 'cardToken' in card ? GET_MADA_CARD : GET_MADA_SAVED_CARD;
  const body = { udf1: 'MADA', ...card, email: press.email, chargeMode: 2, cartId: cartName() };
  const { redirectUrl } = await callCart(endpoint, endpoint, bankPage, {
    ...quiet,
    session: currentSession(),
    method: 'POST',
    body,
  });
  return beginOnPage(redirectUrl, 'mada', press);
}

/** The newer card service charges the card and places the order in one request. */
async function payAtOnce(
  forGuest: () => Endpoint,
  forCustomer: () => Endpoint,
  body: object,
  press: Press,
): Outcome {
  // A customer's session takes the place of this header.
  const headers = { Authorization: getGuestUserCartId() };
  const options = { ...quiet, session: currentSession(), method: 'POST', body, headers } as const;
  return complete(await callCart(forGuest, forCustomer, placement, options), 'card', press);
}

const cardToken = record({ id: needed(filled) });

async function payWithNewCard(type: CardType, press: Press): Outcome {
  const card = cardInHand(type);
  if (!card) throw new HttpFailure('There is no card to pay with');
  const body = cardTokenPayload(type, card, {
    isGuest: isGuestUser(),
    cartId: getGuestUserCartIdToken()?.id,
    isFromList: getCards().typed?.isFromList,
  });
  if (type === 'cards_upapi') {
    return payAtOnce(POST_CARD_GUEST_UPAPI, POST_CARD_CUST_UPAPI, body, press);
  }
  const { id } = await request(GET_CARD_TOKEN(), cardToken, { ...quiet, question: body });
  const keeps = 'udf3' in body ? KEEPS : {};
  const market = getMarketConfig();
  if (getSelectedCountry() === 'sau' && market && isMadaCard(card.number, market)) {
    return chargeMada({ cardToken: id, ...keeps }, press);
  }
  await setPaymentMethod(generatePayloadForCards('checkout_com', { card_token_id: id, ...keeps }), quiet);
  return complete(await placeOrder(), 'card', press);
}

async function payWithSavedCard(type: CardType, card: SavedCard, press: Press): Outcome {
  const cvv = needsCode(getCards(), type, card) ? codeInHand() : '';
  const { public_hash, gateway_token } = card;
  if (type === 'cards_upapi') {
    const body = { public_hash, ...(cvv && { cvv }) };
    return payAtOnce(POST_SAVED_CARD_UPAPI, POST_SAVED_CARD_UPAPI, body, press);
  }
  if (cvv) return chargeMada({ cardId: gateway_token, ...KEEPS, cvv }, press);
  await setPaymentMethod(generatePayloadForCards('checkout_com_cc_vault', { public_hash }), quiet);
  return complete(await placeOrder(), 'card', press);
}

async function payWithApplePay(type: 'applepay' | 'applepay_upapi', press: Press): Outcome {
  const token_data = await requestApplePay(type);
  if (type === 'applepay_upapi') {
    const cart = isGuestUser() && { cart_id: getGuestUserCartIdToken()?.id };
    const body = { type: 'applepay', token_data, ...cart };
    return payAtOnce(APPLEPAY_UPAPI_GUEST, APPLEPAY_UPAPI_CUST, body, press);
  }
  const { header, ...data } = token_data;
  await setPaymentMethod(generatePayloadForCards(methodOfType(type).code, { ...data, ...header }), quiet);
  return complete(await placeOrder(), 'card', press);
}

const knetPage = record({ url: needed(filled), state_key: needed(filled) });

async function payWithKnet(press: Press): Outcome {
  const { url, state_key } = await request(KNET_INIT_DRUPAL(cartName()), knetPage, quiet);
  return beginOnPage(url, 'capture', press, state_key);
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
async function returnToPage(payment: Payment, press: Press): Outcome {
  await setPaymentMethod(generateSelectedPaymentMethodPayload(payment.method), quiet);
  return payOnPage(payment, press);
}

async function payAnew(press: Press): Outcome {
  const atShop = await agreementAtShop().catch((cause) => {
    throw new CartChanged('The cart could not be read', { cause });
  });
  if (!atShop) throw new CartGone();
  if (!isSameOrder(press.agreed, atShop)) throw new CartChanged();

  const type = methodOfCode(press.code)?.type;
  if (type === 'knet') return payWithKnet(press);
  if (type === 'cards' || type === 'cards_upapi') {
    const card = payingCard(getCards(), type);
    return card ? payWithSavedCard(type, card, press) : payWithNewCard(type, press);
  }
  if (type === 'applepay' || type === 'applepay_upapi') return payWithApplePay(type, press);
  return complete(await placeOrder(), 'order', press);
}

/** What was paid before pays the order. As long as something may still be paid, nothing is charged unasked. */
async function settle(press: Press): Outcome {
  await askPages();
  const { paid, open } = await earlierPayments();
  if (paid.length) return orderWith(paid[0], press.agreed);
  if (!open) return payAnew(press);
  if (!press.isFocused()) return undefined;
  if (await wantsToGoBack()) return returnToPage(open, press);
  await denyPayments(cartName());
  return settle(press); // The payment may have ended meanwhile.
}

/**
 * Pays the cart with the payment method that the shop has accepted for it, and places the order that the shopper has seen.
 * Fails when the payment was refused; there is no order then.
 */
export async function pay(press: Press): Outcome {
  const order = await settle(press);
  if (order) forgetCards();
  return order;
}
