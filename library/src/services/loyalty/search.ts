import { ORVI_SEARCH_CUSTOMER_BY_EMAIL, SEARCH_TKR_BY_PHONE, SEARCH_TKR_NUMBER } from '../../api/loyalty';
import { statusOf } from '../../api/call';
import { request } from '../../api/request';
import { foundMember, memberOfPhone } from '../../domain/loyalty/member';
import { currentSession } from '../../state/login';

/** The options of requests about the shopper's own card. */
export const ownCardOptions = () => ({ quiet: true, session: currentSession() });

/** A phone number as the paths of the loyalty service contain it. */
export const inPath = (phone: string) => phone.replace('+', '');

/** What identifies a loyalty card; `phone` with its dialling code. */
export type CardClue = { email: string } | { phone: string } | { card: string };

function endpointFor(clue: CardClue) {
  if ('email' in clue) return ORVI_SEARCH_CUSTOMER_BY_EMAIL(clue.email);
  if ('phone' in clue) return SEARCH_TKR_BY_PHONE(inPath(clue.phone));
  return SEARCH_TKR_NUMBER(clue.card);
}

/** Some searches without a result are answered with the status 404. */
function noneIfMissing(failure: unknown) {
  if (statusOf(failure) !== 404) throw failure;
  return null;
}

/** Searches for a loyalty card: null if there is none. */
export const findCard = (clue: CardClue) =>
  request(endpointFor(clue), foundMember, ownCardOptions()).catch(noneIfMissing);

/** The card of the member who has joined with this phone number: null if there is none. */
export const findJoined = (phone: string) =>
  request(endpointFor({ phone }), memberOfPhone, ownCardOptions()).catch(noneIfMissing);
