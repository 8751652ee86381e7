import {
  ORVI_SIGNUP,
  ORVI_STATUS_UPDATE,
  ORVI_TKR_CUSTOMER_DATA_USING_TKR,
  ORVI_TKR_CUSTOMER_DETAIL_BY,
} from '../../api/loyalty';
import { request, unlessError } from '../../api/request';
import { splitName } from '../../domain/loyalty/enrolment';
import { foundMember, memberRecord } from '../../domain/loyalty/member';
import { isMember, linkStatusOf, type LinkStatus } from '../../domain/loyalty/status';
import type { Reader } from '../../domain/read';
import { orElse } from '../../platform/failures';
import { onRetry } from '../../platform/retry';
import { currentSession, getCustomerId, isGuestUser } from '../../state/login';
import {
  cardDeclined,
  memberFound,
  OrviNotYouClickedAction,
  OrviSignupDataForGuestAction,
} from '../../state/loyalty/member';
import { getLinkStatus } from '../../state/loyalty/status';
import { sessionSignal } from '../../state/session';
import { store } from '../../state/store';
import { findCustomer } from '../account';
import { findCard, findJoined, ownCardOptions } from './search';

/** How many cards the shop has linked or removed since the app was started. */
let changes = 0;

/**
 * Stores what was found about the signed-in customer's card, unless another shopper has taken over meanwhile. An answer is
 * also ignored if a card was linked or removed after the search began: it may have the status before that change.
 */
async function keepFound(search: ReturnType<typeof findCard>) {
  const session = sessionSignal();
  const before = changes;
  const member = await search;
  if (member && !session.aborted && before === changes) store.dispatch(memberFound(member));
  return member;
}

const findOwnMember = () =>
  request(ORVI_TKR_CUSTOMER_DETAIL_BY(getCustomerId() ?? ''), foundMember, ownCardOptions());

/** Reloads the loyalty record of the signed-in customer: null if they have no card. */
export const refreshMember = () => keepFound(findOwnMember());

/** Searches for a card under the e-mail address of the signed-in customer: null if there is none, and for a guest. */
export const findOwnCard = async () =>
  isGuestUser() ? null : keepFound(findCustomer().then(({ email }) => (email ? findCard({ email }) : null)));

/** Searches for the signed-in customer's card, if their link status is one of these. */
export function findOwnCardIfStatus(...statuses: LinkStatus[]) {
  if (statuses.includes(getLinkStatus())) void findOwnCard().catch(orElse(undefined));
}

/** Reloads what is known about the signed-in customer's card, unless they have said that the suggested one isn't theirs. */
export function refreshCard() {
  const status = getLinkStatus();
  if (isGuestUser() || status === 'declined') return;
  void (isMember(status) ? refreshMember() : findOwnCard()).catch(orElse(undefined));
}

/** Reloads the record when the phone is online again, or the shopper refreshes a page. */
function refreshMemberLater() {
  const session = sessionSignal();
  onRetry(() => {
    if (!session.aborted) void refreshMember().catch(refreshMemberLater);
  });
}

/** Reloads the record after a change. Doesn't fail when the record can't be loaded yet: the change was made all the same. */
const refreshChangedMember = (find = findOwnMember) =>
  keepFound(find()).then(
    () => undefined,
    () => void refreshMember().catch(refreshMemberLater),
  );

interface Enrolment {
  /** With its dialling code. It was confirmed by a one-time code. */
  phone: string;
  fullName: string;
  email: string;
}

/**
 * Joins the programme. If the service refuses, `messageOf(failure)` says why. The phone had no card before: if one is found
 * after a failure, the shopper has joined and only the answer was lost, perhaps the answer to an earlier try.
 */
export async function joinOrvi({ phone, fullName, email }: Enrolment) {
  const session = currentSession();
  const id = getCustomerId();
  const customer = {
    ...splitName(fullName),
    email,
    mobile: phone,
    isVerified: 'Y',
    ...(id !== undefined && { customerId: id }),
  };
  const member = await request(ORVI_SIGNUP(), unlessError(memberRecord), {
    quiet: true,
    method: 'POST',
    session: undefined,
    body: { customer },
  }).catch(async (failure) => {
    const joined = await findJoined(phone).catch(orElse(null));
    if (joined) return joined;
    throw failure;
  });
  if (session.signal.aborted) return;
  if (id !== undefined) await refreshChangedMember();
  else if (member.tkr_identifier_number) store.dispatch(OrviSignupDataForGuestAction(member));
}

const isUpdated: Reader<boolean> = (input) => (typeof input === 'boolean' ? input : undefined);

async function updateStatus(tkrIdentifierId: string, link: 'Y' | 'N', otp?: string) {
  const isDone = await request(ORVI_STATUS_UPDATE(), isUpdated, {
    ...ownCardOptions(),
    method: 'POST',
    body: { statusUpdate: { tkrIdentifierId, link, otp, customerId: getCustomerId() } },
    async ifUnanswered() {
      const { tkr_identifier_number, tkr_link } = (await findOwnMember()) ?? {};
      const isNamed = tkr_identifier_number === tkrIdentifierId;
      const isMade = link === 'Y' ? isNamed && isMember(linkStatusOf(tkr_link)) : !isNamed;
      return isMade || undefined;
    },
  });
  if (isDone) changes++;
  return isDone;
}

/**
 * Links a card to the signed-in customer's account. Every card needs a one-time code, except the one that the shop itself
 * has found for the account. Returns whether the card was linked: false for a wrong code.
 */
export async function linkCard(card: string, otp?: string) {
  const session = sessionSignal();
  const isLinked = await updateStatus(card, 'Y', otp);
  const findByCard = () => request(ORVI_TKR_CUSTOMER_DATA_USING_TKR(card), foundMember, ownCardOptions());
  if (isLinked && !session.aborted) await refreshChangedMember(otp ? undefined : findByCard);
  return isLinked;
}

/**
 * Says that the card that was found for the signed-in customer is not theirs. It isn't suggested any more, whatever the shop
 * answers. Returns whether the shop has accepted it.
 */
export async function declineCard(card: string) {
  const session = sessionSignal();
  store.dispatch(OrviNotYouClickedAction(true));
  const isDone = await updateStatus(card, 'N').catch(orElse(false));
  if (isDone && !session.aborted) store.dispatch(cardDeclined());
  return isDone;
}
