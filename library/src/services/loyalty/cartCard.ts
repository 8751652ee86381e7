import { ORVI_CUSTOMER_USER_LINK, ORVI_GUEST_USER_LINK } from '../../api/loyalty';
import { callCart, done } from '../../api/request';
import type { FoundMember } from '../../domain/loyalty/member';
import { getGuestUserCartId } from '../../state/basket/cart';
import {
  cartCardChanged,
  OrviNotYouClickedAction,
  OrviSignupDataResetForGuestAction,
  type CartCard,
} from '../../state/loyalty/member';
import { store } from '../../state/store';
import { cartId } from '../basket/carts';

const sendCard = (identifier_no: string) =>
  callCart(() => ORVI_GUEST_USER_LINK(), ORVI_CUSTOMER_USER_LINK, done, {
    quiet: true,
    method: 'POST',
    body: { quote_id: getGuestUserCartId(), identifier_no },
  });

/** Sets a card on the shopper's cart: its order then earns points on that card. */
export async function setCartCard(
  { tkr_identifier_number, tier_code }: FoundMember,
  identifier?: CartCard['identifier'],
) {
  const id = cartId();
  await sendCard(tkr_identifier_number);
  store.dispatch(cartCardChanged({ cartId: id, tkr_identifier_number, tier_code, identifier }));
}

/** "Not you?": takes the card off the cart, and forgets that of a guest who has joined. */
export async function removeCartCard() {
  store.dispatch(OrviNotYouClickedAction(true));
  store.dispatch(OrviSignupDataResetForGuestAction());
  await sendCard('');
  store.dispatch(cartCardChanged());
}
