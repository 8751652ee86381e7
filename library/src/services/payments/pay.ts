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
import { cardTokenPayload, isMadaCard, type CardType, type SavedCard } from '../../domain/payments/cards';
import {
  generatePayloadForCards,
  methodOfCode,
  methodOfType,
  type PaymentMethod,
} from '../../domain/payments/methods';
import type { PageKind } from '../../domain/payments/pages';
import { filled, needed, number, record } from '../../domain/read';
import { t } from '../../i18n';
import { getGuestUserCartId, getGuestUserCartIdToken } from '../../state/basket/cart';
import { isGuestUser } from '../../state/login';
import { getMarketConfig } from '../../state/market';
import { getCards, needsCode, payingCard } from '../../state/payments/cards';
import { getSelectedCountry } from '../../state/selection';
import { askPhone } from './applePay';
import { cardInHand, codeInHand, forgetCards } from './cardInHand';
import { visitPage } from './pages';
import { ask, cartName, Declined, fieldOf, placedBy, placeOrder, setMethod, tell, type Placed } from './shop';
import { askKnet, begin, finish, forget, isCaptured, isUseless, paidBefore } from './unfinished';

/** The order's number. Nothing when only the shop knows whether there is one. */
type Outcome = Promise<number | undefined>;

let isAwaited = () => true;
/** Nobody is taken to a payment who has turned to something else meanwhile. */
const visit = async (...page: Parameters<typeof visitPage>) => (isAwaited() ? visitPage(...page) : undefined);

/** Has the shopper pay or confirm on a page what was placed, where that is asked for. */
async function goOn({ orderId, page }: Placed, method: string, kind: PageKind): Outcome {
  if (!page) return orderId;
  const result = await visit(page, kind, method);
  if (!result) return undefined;
  if (!result.isPaid) throw new Declined();
  const { token, orderId: placed } = result;
  if (placed || !token) return number(placed);
  await begin({ method, token });
  return finish({ method, token });
}

const KEEPS = { udf3: 'storeInVaultOnSuccess' };

/** Saudi debit cards are charged first, on a page of the bank. */
async function chargeMada(
  card: { cardToken: string; udf3?: string } | { cardId?: string; cvv: string },
  email: string,
) {
  const address = 'cardToken' in card ? GET_MADA_CARD() : GET_MADA_SAVED_CARD();
  const body = { udf1: 'MADA', ...card, email, chargeMode: 2, cartId: cartName() };
  const page = fieldOf(await tell(address, { method: 'POST', body }), 'redirectUrl');
  return goOn({ page }, 'checkout_com', 'mada');
}

/** The newer card service pays and orders in one. */
async function payAtOnce(code: string, forGuests: Endpoint, forCustomers: Endpoint, body: object): Outcome {
  const answer = isGuestUser()
    ? await tell(forGuests, { method: 'POST', body, headers: { Authorization: getGuestUserCartId() } })
    : await tell(forCustomers, { method: 'POST', body });
  return goOn(placedBy(answer), code, 'card');
}

async function payWithNewCard(type: CardType, email: string): Outcome {
  const card = cardInHand(type);
  if (!card) throw new HttpFailure('There is no card to pay with');
  const body = cardTokenPayload(type, card, {
    isGuest: isGuestUser(),
    cartId: getGuestUserCartIdToken()?.id,
    isFromList: getCards().typed?.isFromList,
  });
  if (type === 'cards_upapi') {
    return payAtOnce(methodOfType(type).code, POST_CARD_GUEST_UPAPI(), POST_CARD_CUST_UPAPI(), body);
  }
  const token = fieldOf(await ask(GET_CARD_TOKEN(), { method: 'POST', body }), 'id');
  const keeps = 'udf3' in body ? KEEPS : {};
  if (getSelectedCountry() === 'sau' && isMadaCard(card.number, getMarketConfig()!)) {
    return chargeMada({ cardToken: token, ...keeps }, email);
  }
  await setMethod(generatePayloadForCards('checkout_com', { card_token_id: token, ...keeps }));
  return goOn(await placeOrder(), 'checkout_com', 'card');
}

async function payWithSavedCard(type: CardType, card: SavedCard, email: string): Outcome {
  const cvv = needsCode(getCards(), type, card) ? codeInHand() : '';
  const { public_hash, gateway_token } = card;
  if (type === 'cards_upapi') {
    const body = { public_hash, ...(cvv && { cvv }) };
    const placed = placedBy(await tell(POST_SAVED_CARD_UPAPI(), { method: 'POST', body }));
    return goOn(placed, methodOfType(type).code, 'card');
  }
  if (cvv) return chargeMada({ cardId: gateway_token, ...KEEPS, cvv }, email);
  await setMethod(generatePayloadForCards('checkout_com_cc_vault', { public_hash }));
  return goOn(await placeOrder(), 'checkout_com', 'card');
}

async function payByPhone(type: 'applepay' | 'applepay_upapi'): Outcome {
  const { code } = methodOfType(type);
  const token_data = await askPhone(type);
  if (type === 'applepay_upapi') {
    const cart = isGuestUser() && { cart_id: getGuestUserCartIdToken()?.id };
    const body = { type: 'applepay', token_data, ...cart };
    return payAtOnce(code, APPLEPAY_UPAPI_GUEST(), APPLEPAY_UPAPI_CUST(), body);
  }
  const { header, ...data } = token_data;
  await setMethod(generatePayloadForCards(code, { ...data, ...header }));
  return goOn(await placeOrder(), code, 'card');
}

const knetPage = record({ url: needed(filled), state_key: needed(filled) });

async function payAtKnet({ code: method }: PaymentMethod): Outcome {
  const response = await ask(KNET_INIT_DRUPAL(cartName()));
  const page = knetPage(response.data);
  if (!page) throw new HttpFailure('There is no page to pay on', response);
  await begin({ method, stateKey: page.state_key });
  const result = await visit(page.url, 'capture', method);
  const receipt = await askKnet(page.state_key);
  if (isCaptured(receipt)) return finish({ method, receipt });
  // Whoever left the page may have paid on it a moment before: that is seen the next time.
  if (!result) return undefined;
  await forget();
  const { transaction_id: transactionId, payment_id: paymentId } = receipt;
  throw new Declined(
    transactionId && t('knet_transaction_failed', { transactionId, paymentId, result: receipt.result }),
  );
}

/** Orders what is paid. A payment that no longer fits the bag is given up, and the shopper told. */
const order = (paid: Parameters<typeof finish>[0]) =>
  finish(paid).catch((failure) => {
    throw isUseless(failure) ? new Declined(t('payment_unusable')) : failure;
  });

async function start(code: string, email: string): Outcome {
  const paid = await paidBefore();
  if (paid) return order(paid);
  const method = methodOfCode(code)!;
  const { type, completion } = method;
  if (completion === 'pageThenOrder') return payAtKnet(method);
  if (type === 'cards' || type === 'cards_upapi') {
    const card = payingCard(getCards(), type);
    return card ? payWithSavedCard(type, card, email) : payWithNewCard(type, email);
  }
  if (type === 'applepay' || type === 'applepay_upapi') return payByPhone(type);
  return goOn(await placeOrder(), code, 'order');
}

let running: Outcome | undefined;

/** One payment runs at a time: whoever asks meanwhile gets its outcome. */
const once = (payment: () => Outcome): Outcome =>
  (running ??= payment()
    .then((orderId) => {
      if (orderId) forgetCards();
      return orderId;
    })
    .finally(() => (running = undefined)));

/**
 * Pays the cart in the way that the shop has accepted for it, and orders it. It fails when it was refused, and then
 * there is no order. `isFocused` tells whether the shopper still waits for it.
 */
export const pay = (code: string, email: string, isFocused = () => true) =>
  once(() => {
    isAwaited = isFocused;
    return start(code, email);
  });

/** Orders what was paid when the app was left; nothing when nothing was. */
export const orderPaid = () =>
  once(async () => {
    const paid = await paidBefore();
    return paid && order(paid);
  });
