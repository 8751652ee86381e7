import { ORVI_CUSTOMER_USER_LINK, ORVI_GUEST_USER_LINK } from '../../api/loyalty';
import { callCart, acceptUnlessStatusFalse, ignoreMissing } from '../../api/request';
import type { FoundMember } from '../../domain/loyalty/member';
import { orElse } from '../../platform/failures';
import { getGuestUserCartId } from '../../state/basket/cart';
import { currentSession } from '../../state/login';
import {
  cartCardChanged,
  getCartCard,
  getMember,
  OrviSignupDataResetForGuestAction,
  type CartCard,
} from '../../state/loyalty/member';
import { getLinkStatus } from '../../state/loyalty/status';
import { perSession } from '../../state/session';
import { store } from '../../state/store';
import { cartKey } from '../basket/carts';

interface Requests {
  /** Sets the card of a guest who has joined. */
  card?: Promise<void>;
  /** The last request has not succeeded: the cart may have a card that the app doesn't know of. */
  isUncertain?: boolean;
}
const requests = perSession((): Requests => ({}));

async function sendCard(identifier_no: string) {
  const own = requests();
  own.isUncertain = true;
  await callCart(() => ORVI_GUEST_USER_LINK(), ORVI_CUSTOMER_USER_LINK, acceptUnlessStatusFalse, {
    quiet: true,
    session: currentSession(),
    method: 'POST',
    ifUnanswered: 'sendAgain',
    body: { quote_id: getGuestUserCartId(), identifier_no },
  });
  own.isUncertain = false;
}

/** Sets a card on the shopper's cart: its order then earns points on that card. */
export async function setCartCard(
  { tkr_identifier_number, tier_code }: FoundMember,
  identifier?: CartCard['identifier'],
) {
  const cart = cartKey();
  await sendCard(tkr_identifier_number);
  store.dispatch(cartCardChanged({ cart, tkr_identifier_number, tier_code, identifier }));
}

/**
 * Once a guest has joined the programme, sets their card on the cart, unless it is set already. The checkout doesn't wait for
 * the response.
 */
export function setGuestCard() {
  const { tkr_identifier_number: card, tier_code } = getMember();
  const own = requests();
  const isMissing = getLinkStatus() === 'guest' && getCartCard()?.tkr_identifier_number !== card;
  if (!card || !isMissing || own.card) return;
  own.card = setCartCard({ tkr_identifier_number: card, tier_code })
    .catch(orElse(undefined))
    .finally(() => (own.card = undefined));
}

/** For the button "Not you?": takes the card off the cart, and forgets the card of a guest who has joined the programme. */
export async function removeCartCard() {
  store.dispatch(OrviSignupDataResetForGuestAction());
  const own = requests();
  await own.card;
  if (!getCartCard() && !own.isUncertain) return;
  await sendCard('').catch(ignoreMissing); // A cart that is gone needs no removal.
  store.dispatch(cartCardChanged());
}
