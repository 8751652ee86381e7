import { expect, test } from 'vitest';
import { customerRecord } from '../../domain/account/customer';
import { loadUserInfo } from '../account';
import { getCartId, loadGuestCartId } from '../basket/cart';
import { loginSuccess } from '../login';
import { doLogout } from '../session';
import { restored, store } from '../store';
import {
  cardDeclined,
  cartCardChanged,
  getCartCard,
  getMember,
  hasDeclinedCard,
  memberFound,
  OrviMemberReducer,
  OrviNotYouClickedAction,
  OrviSignupDataForGuestAction,
} from './member';
import { getLinkStatus, getLoyaltyView, isEarning } from './status';

const signIn = (id: number) =>
  store.dispatch(loginSuccess({ userToken: 'token', id, details: { email: '' }, isSocialSignIn: false }));
const load = (attributes: Record<string, unknown>) => {
  const custom_attributes = Object.entries(attributes).map(([attribute_code, value]) => ({
    attribute_code,
    value,
  }));
  store.dispatch(loadUserInfo({ data: customerRecord({ id: 1, custom_attributes })! }));
};

test('what the loyalty service says about a member overrides the attributes of the account', () => {
  signIn(1);
  load({ tkr_link: '1', tkr_identifier_number: '7', tkr_points: 5 });
  expect(getLoyaltyView('basket')()).toBe('linkCard');
  store.dispatch(memberFound({ tkr_link: 2, tkr_identifier_number: '7' }));
  load({ tkr_link: '1', tkr_identifier_number: '7', tkr_points: 6 });
  expect(getMember()).toEqual({ tkr_link: 2, tkr_identifier_number: '7', tkr_points: 6 });
  expect(getLoyaltyView('checkout')()).toBe('redemption');
});

test('a new balance of points also removes the old number and date of expiring points', () => {
  store.dispatch(doLogout());
  signIn(1);
  const card = { tkr_link: 2, tkr_identifier_number: '7' };
  store.dispatch(
    memberFound({ ...card, tkr_points: 5, tkr_points_to_expire: 3, tkr_points_expiry_date: '1' }),
  );
  store.dispatch(memberFound({ tkr_identifier_number: '7', tkr_points: 2 }));
  expect(getMember()).toEqual({ ...card, tkr_points: 2 });
});

test('"Not you?" is remembered only until the next start of the app', () => {
  store.dispatch(OrviNotYouClickedAction(true));
  expect(hasDeclinedCard()).toBe(true);
  store.dispatch(restored({ OrviMemberReducer: OrviMemberReducer() }));
  expect(hasDeclinedCard()).toBe(false);
});

test("loading the account again doesn't restore a declined card, and the next customer isn't affected by it", () => {
  store.dispatch(cardDeclined());
  load({ tkr_link: '1', tkr_identifier_number: '7' });
  expect([getLinkStatus(), getMember()]).toEqual(['declined', { tkr_link: 4 }]);
  store.dispatch(doLogout());
  signIn(2);
  expect([getLinkStatus(), getMember()]).toEqual(['none', {}]);
});

test.each([
  ['has changed since', [1, 3, 2], 'linked'],
  ['has not changed', [1, 3, 1], 'incomplete'],
  ['has changed back to none', [1, 3, 0], 'none'],
  ['names a member again after "Not you?"', [1, 4, 2], 'linked'],
  ['names the same card again after "Not you?"', [0, 4, 1], 'declined'],
])(
  'the right link status applies when the account is loaded again and its own status %s',
  (_, [first, found, last], status) => {
    store.dispatch(doLogout());
    signIn(1);
    load({ tkr_link: first });
    store.dispatch(found === 4 ? cardDeclined() : memberFound({ tkr_link: found }));
    load({ tkr_link: last });
    expect(getLinkStatus()).toBe(status);
  },
);

test('an order earns points on a card that is linked or set on the cart', () => {
  store.dispatch(doLogout());
  signIn(2);
  store.dispatch(memberFound({ tkr_link: 1, tkr_identifier_number: '7' }));
  expect([getLinkStatus(), isEarning()]).toEqual(['found', false]);
  store.dispatch(cartCardChanged({ cart: `${getCartId()}`, tkr_identifier_number: '7' }));
  expect(isEarning()).toBe(true);
  store.dispatch(cartCardChanged());
  store.dispatch(memberFound({ tkr_link: 2 }));
  expect(isEarning()).toBe(true);
});

test("a guest's card on the cart is forgotten with that cart, and their own card when they sign in", () => {
  store.dispatch(doLogout());
  store.dispatch(loadGuestCartId({ data: 'first' }));
  store.dispatch(OrviSignupDataForGuestAction({ tkr_identifier_number: '8' }));
  store.dispatch(cartCardChanged({ cart: 'first', tkr_identifier_number: '9' }));
  expect([getLinkStatus(), getCartCard()?.tkr_identifier_number]).toEqual(['guest', '9']);
  store.dispatch(loadGuestCartId({ data: 'second' }));
  expect(getCartCard()).toBeUndefined();
  signIn(2);
  expect(getLinkStatus()).toBe('none');
});
