import type { CustomAttribute } from '../account/customer';
import { flag, nothingAsRecord, number, record, text, type Read, type Reader } from '../read';

/** A count of points: no number below 0. */
const points: Reader<number> = (input) => {
  const count = number(input);
  return count !== undefined && count >= 0 ? count : undefined;
};

/** The link status of a customer who said that the card is not theirs. Only the app sets it. */
export const DECLINED_LINK_STATUS = 4;

/** What is known about a loyalty card and its member. */
export const memberRecord = record({
  /** The link status, as `linkStatusOf` reads it. */
  tkr_link: number,
  /** The card number. */
  tkr_identifier_number: text,
  tkr_points: points,
  /** Earned, but not available yet. */
  tkr_on_hold_points: points,
  tkr_points_to_expire: points,
  tkr_points_expiry_date: text,
  tier_name: text,
  tier_code: text,
});
export type Member = Read<typeof memberRecord>;

/** The loyalty record among the attributes of the signed-in customer. */
export const memberInAttributes = (attributes: CustomAttribute[]): Member =>
  memberRecord(Object.fromEntries(attributes.map(({ attribute_code, value }) => [attribute_code, value]))) ??
  {};

const tierInfo = record({ tier_code: text, tier_info: text });

/** The response with a member's tier, read as a member record. */
export const memberTier: Reader<Member> = (input) => {
  const info = tierInfo(input);
  return info && memberRecord({ tier_code: info.tier_code, tier_name: info.tier_info });
};

const notFound = record({ error: flag, message: text });

function saysNone(input: unknown) {
  const { error, message } = notFound(input) ?? {};
  return !!error || !!message?.includes('No Customer Data found in TKR');
}

/** A found member always has a card. */
export type FoundMember = Member & { tkr_identifier_number: string };

/** The response to the search for a member; null if there is none. */
export const foundMember: Reader<FoundMember | null> = (input) => {
  const member = memberRecord(input);
  if (!member) return undefined;
  const { tkr_identifier_number: card } = member;
  if (card) return { ...member, tkr_identifier_number: card };
  const isNull = (input as { tkr_identifier_number?: unknown }).tkr_identifier_number === null;
  return isNull || saysNone(input) ? null : undefined;
};

/** The same for a search by phone number. Here every record without a valid card number means that there is no member. */
export const memberOfPhone = nothingAsRecord(
  (input) => memberRecord(input) && (saysNone(input) ? null : (foundMember(input) ?? null)),
);

/** Fields that belong to a balance of points. If a new balance comes without them, their old values no longer apply. */
const CLEARED_BALANCE: Member = {
  tkr_on_hold_points: undefined,
  tkr_points_to_expire: undefined,
  tkr_points_expiry_date: undefined,
};

/** Merges newer data into the known record. The data of another card replaces the whole record. */
export const updatedMember = (before: Member, newer: Member): Member =>
  newer.tkr_identifier_number &&
  before.tkr_identifier_number &&
  newer.tkr_identifier_number !== before.tkr_identifier_number
    ? newer
    : { ...before, ...(newer.tkr_points !== undefined && CLEARED_BALANCE), ...newer };
