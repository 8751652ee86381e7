import { createAction } from '@reduxjs/toolkit';
import {
  DECLINED_LINK_STATUS,
  memberInAttributes,
  memberRecord,
  updatedMember,
  type Member,
} from '../../domain/loyalty/member';
import { isMember, linkStatusOf } from '../../domain/loyalty/status';
import { always, needed, number, oneOf, or, record, text, type Read } from '../../domain/read';
import { loadUserInfo } from '../account';
import { getCartId, getGuestUserCartId } from '../basket/cart';
import { isGuestUser, loginSuccess } from '../login';
import { addSlice, type RootState } from '../store';

/** A card that was set on a cart, so that its order earns points. */
const cartCard = record({
  /** The cart on which the card was set. On another cart the card doesn't count. */
  cart: needed(text),
  tkr_identifier_number: needed(text),
  tier_code: text,
  /**
   * What the checkout shows for the card: the number or e-mail address with which the shopper found it, or the masked number
   * of a suggested card.
   */
  identifier: record({ type: needed(oneOf('phone', 'email', 'card')), value: needed(text) }),
});
export type CartCard = NonNullable<Read<typeof cartCard>>;

const member = always({
  /** The signed-in customer's card: the attributes of their account, overridden by those in `found`. */
  member: or(memberRecord, {}),
  /** The link status in the newest attributes of the account. */
  ownLink: number,
  /** What the loyalty service said about that card. */
  found: or(memberRecord, {}),
  /** The card of a guest who has joined. */
  guestCard: or(memberRecord, {}),
  cartCard,
  /**
   * The shopper has said that a card found for them is not theirs: no more are suggested until the next sign-in or start of
   * the app.
   */
  isNotYou: or<boolean>(() => undefined, false),
});

/** The loyalty service has answered with data of the signed-in member's card. */
export const memberFound = createAction<Member>('ORVI_SIGNUP_SUBMITTED_SUCCESS');
/** The card that was found for the account is not the customer's. */
export const cardDeclined = createAction('ORVI_CARD_DECLINED');
export const OrviNotYouClickedAction = createAction<boolean>('ORVI_NOT_YOU_UPDATE');
/** A guest has joined. */
export const OrviSignupDataForGuestAction = createAction<Member>('ORVI_TKR_DATA_STORE_GUEST');
export const OrviSignupDataResetForGuestAction = createAction('ORVI_TKR_DATA_STORE_GUEST_RESET');
/** A card was set on the cart, or taken off. */
export const cartCardChanged = createAction<CartCard | undefined>('ORVI_CART_CARD');

export const OrviMemberReducer = addSlice('OrviMemberReducer', member, (cases) =>
  cases
    .addCase(loadUserInfo, (state, { payload: { data } }) => {
      const own = memberInAttributes(data.custom_attributes);
      const { tkr_link = 0 } = own;
      const isDeclined = state.found.tkr_link === DECLINED_LINK_STATUS;
      // If the account's status has not changed, it may be older than what the loyalty service has said since.
      const isChanged = state.ownLink !== undefined && state.ownLink !== tkr_link;
      state.ownLink = tkr_link;
      if (isChanged && (!isDeclined || isMember(linkStatusOf(tkr_link)))) {
        state.found = updatedMember(state.found, { ...own, tkr_link });
        if (isDeclined) state.isNotYou = false;
      } else if (isDeclined) return;
      state.member = updatedMember(own, state.found);
    })
    .addCase(memberFound, (state, { payload }) => {
      state.found = updatedMember(state.found, payload);
      state.member = updatedMember(state.member, payload);
    })
    .addCase(cardDeclined, (state) => {
      state.found = { tkr_link: DECLINED_LINK_STATUS };
      state.member = state.found;
      state.isNotYou = true;
    })
    .addCase(OrviNotYouClickedAction, (state, { payload }) => {
      state.isNotYou = payload;
    })
    .addCase(OrviSignupDataForGuestAction, (state, { payload }) => {
      state.guestCard = payload;
    })
    .addCase(OrviSignupDataResetForGuestAction, (state) => {
      state.guestCard = {};
    })
    .addCase(loginSuccess, (state) => {
      state.guestCard = {};
      state.isNotYou = false;
    })
    .addCase(cartCardChanged, (state, { payload }) => {
      state.cartCard = payload;
    }),
);

const getGuestCard = OrviMemberReducer((state) => state.guestCard);
const getCustomersCard = OrviMemberReducer((state) => state.member);

/** What is known about the shopper's own card: a customer's, or that of a guest who has joined. */
export const getMember = (root?: RootState): Member =>
  isGuestUser(root) ? getGuestCard(root) : getCustomersCard(root);

export const hasDeclinedCard = OrviMemberReducer((state) => state.isNotYou);

/** The card on the present cart; undefined once the cart was ordered, left or has expired. */
export const getCartCard = (root?: RootState) => {
  const card = OrviMemberReducer((state) => state.cartCard)(root);
  const cart = isGuestUser(root) ? getGuestUserCartId(root) : getCartId(root);
  return card?.cart === `${cart}` ? card : undefined;
};
