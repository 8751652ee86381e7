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
import { callCart, request, unlessMessage } from '../../api/request';
import { cardTokenPayload, isMadaCard, type CardType, type SavedCard } from '../../domain/payments/cards';
import { generatePayloadForCards, methodOfCode, methodOfType } from '../../domain/payments/methods';
import type { PageKind } from '../../domain/payments/pages';
import { needed, record, text } from '../../domain/read';
import { t } from '../../i18n';
import { isPaymentSheetOpen } from '../../platform/applePay';
import { getGuestUserCartId } from '../../state/basket/cart';
import { getMarketConfig } from '../../state/market';
import { getSelectedCountry } from '../../state/selection';
import { guestCartNumber } from '../basket/carts';
import { fetchAgreementAtShop, isSameOrder } from './agreement';
import { payOnSheet } from './applePay';
import { requestOrder } from './requestedOrder';
import {
  CartChanged,
  CartGone,
  Declined,
  placement,
  placeOrder,
  setPaymentMethod,
  type PlacedOrder,
  type Placement,
  type Press,
} from './requests';

// How each payment method begins

const quiet = { quiet: true };

/** The placed order, or the page on which it is to be paid. */
export interface PaymentStart extends Omit<Placement, 'orderId'> {
  order?: PlacedOrder;
  /** 'card' if not given. */
  kind?: PageKind;
  stateKey?: string;
}

const order = (press: Press): Promise<PaymentStart> => requestOrder(press, () => placeOrder(press.session));

/** The card services and KNET know the cart by its number. */
const cartNumber = ({ session, cart }: Press) => (session.isGuest ? guestCartNumber() : Number(cart));

const SAVE_CARD = { udf3: 'storeInVaultOnSuccess' };
const bankPage = unlessMessage(record({ redirectUrl: needed(text) }));

/** Saudi debit cards are charged on a page of the bank, before there is an order. */
async function chargeMada(
  card: { cardToken: string; udf3?: string } | { cardId?: string; cvv: string },
  press: Press,
): Promise<PaymentStart> {
  const endpoint = 'cardToken' in card ? GET_MADA_CARD : GET_MADA_SAVED_CARD;
  const body = { udf1: 'MADA', ...card, email: press.email, chargeMode: 2, cartId: await cartNumber(press) };
  const { redirectUrl } = await callCart(endpoint, endpoint, bankPage, {
    ...quiet,
    session: press.session,
    method: 'POST',
    body,
  });
  return { page: redirectUrl, kind: 'mada' };
}

/** The newer card service charges the card and places the order in one request. */
function charge(
  forGuest: () => Endpoint,
  forCustomer: () => Endpoint,
  body: object,
  press: Press,
): Promise<PaymentStart> {
  // This header is for guests: for a customer, `request` replaces it with the token of their session.
  const headers = { Authorization: getGuestUserCartId() };
  const options = { ...quiet, session: press.session, method: 'POST', body, headers } as const;
  return requestOrder(press, () => callCart(forGuest, forCustomer, placement, options));
}

const cardToken = record({ id: needed(text) });

async function payWithNewCard(type: CardType, press: Press): Promise<PaymentStart> {
  const { typed: card, isFromList } = press.card ?? {};
  if (!card) throw new HttpFailure('There is no card to pay with');
  const body = cardTokenPayload(type, card, {
    isGuest: press.session.isGuest,
    cartId: await cartNumber(press),
    isFromList,
  });
  if (type === 'cards_upapi') {
    return charge(POST_CARD_GUEST_UPAPI, POST_CARD_CUST_UPAPI, body, press);
  }
  // Not a `question`: one that fails while the phone sleeps is sent again hours later. The cart may have changed by then.
  const options = { ...quiet, session: undefined, method: 'POST', body } as const;
  const { id } = await request(GET_CARD_TOKEN(), cardToken, options);
  const keeps = 'udf3' in body ? SAVE_CARD : {};
  const market = getMarketConfig();
  if (getSelectedCountry() === 'sau' && market && isMadaCard(card.number, market)) {
    return chargeMada({ cardToken: id, ...keeps }, press);
  }
  await setPaymentMethod(
    press.session,
    generatePayloadForCards('checkout_com', { card_token_id: id, ...keeps }),
    quiet,
  );
  return order(press);
}

async function payWithSavedCard(type: CardType, card: SavedCard, press: Press): Promise<PaymentStart> {
  const cvv = press.card?.cvv;
  const { public_hash, gateway_token } = card;
  if (type === 'cards_upapi') {
    const body = { public_hash, ...(cvv && { cvv }) };
    return charge(POST_SAVED_CARD_UPAPI, POST_SAVED_CARD_UPAPI, body, press);
  }
  if (cvv) return chargeMada({ cardId: gateway_token, ...SAVE_CARD, cvv }, press);
  await setPaymentMethod(
    press.session,
    generatePayloadForCards('checkout_com_cc_vault', { public_hash }),
    quiet,
  );
  return order(press);
}

/** To be called before something is charged. Fails when the cart at the shop differs from what the checkout shows. */
export async function ensureCartUnchanged({ session, agreed }: Pick<Press, 'session' | 'agreed'>) {
  const atShop = await fetchAgreementAtShop(session).catch((cause) => {
    throw new CartChanged('The cart could not be read', { cause });
  });
  if (!atShop) throw new CartGone();
  if (!isSameOrder(agreed, atShop)) throw new CartChanged();
}

const payWithApplePay = (type: 'applepay' | 'applepay_upapi', press: Press) =>
  payOnSheet(type, async (token_data): Promise<PaymentStart> => {
    await ensureCartUnchanged(press); // The sheet may have been open for a long time.
    // On a slow network, the sheet may have closed meanwhile: the shopper has cancelled, or `payOnSheet` has stopped waiting.
    if (!(await isPaymentSheetOpen())) throw new Declined(t('order_not_placed'));
    if (type === 'applepay_upapi') {
      const cart = press.session.isGuest && { cart_id: await cartNumber(press) };
      const body = { type: 'applepay', token_data, ...cart };
      return charge(APPLEPAY_UPAPI_GUEST, APPLEPAY_UPAPI_CUST, body, press);
    }
    const { header, ...data } = token_data;
    const payload = generatePayloadForCards(methodOfType(type).code, { ...data, ...header });
    await setPaymentMethod(press.session, payload, quiet);
    return order(press);
  });

const knetPage = unlessMessage(record({ url: needed(text), state_key: needed(text) }));

async function payWithKnet(press: Press): Promise<PaymentStart> {
  const options = { ...quiet, session: undefined, method: 'GET' } as const;
  const { url, state_key } = await request(KNET_INIT_DRUPAL(await cartNumber(press)), knetPage, options);
  return { page: url, kind: 'capture', stateKey: state_key };
}

/** Charges the shopper, or requests the page on which they pay. */
export function begin(press: Press): Promise<PaymentStart> {
  const type = methodOfCode(press.code)?.type;
  if (type === 'knet') return payWithKnet(press);
  if (type === 'cards' || type === 'cards_upapi') {
    const saved = press.card?.saved;
    return saved ? payWithSavedCard(type, saved, press) : payWithNewCard(type, press);
  }
  if (type === 'applepay' || type === 'applepay_upapi') return payWithApplePay(type, press);
  return order(press).then((begun) => ({ ...begun, kind: 'order' }));
}
