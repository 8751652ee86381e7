import { MARKET_CODES, MARKET_CONFIG, type MarketCode } from 'brisalde/domain/markets';
import type { Text } from '../catalogue';
import { remember, type RequestContext } from '../world';
import type { Cart } from './cartRules';
import { brands, pointsEarned, tiers, type Tier } from './loyaltyRules';
import type { Order } from './orderRules';

export interface Transaction {
  number: string;
  date: Date;
  brand: string;
  location: Text;
  market: MarketCode;
  total: number;
  isOnline: boolean;
  points: number;
  status: Text;
}

const pending: Text = { en: 'On hold', ar: 'قيد الانتظار' };
const confirmed: Text = { en: 'Confirmed', ar: 'مؤكدة' };
const onlineShop = (brand: string): Text => ({ en: `${brand} Online`, ar: `${brand} أونلاين` });
const store = (brand: string): Text => ({ en: `${brand} Marina Mall`, ar: `${brand} مارينا مول` });

/** A card of the loyalty programme and its member. */
export interface Member {
  card: string;
  name: string;
  email: string;
  /** With dialling codes, but without a plus sign. */
  phones: string[];
  tier: Tier;
  points: number;
  /** Earned, but not available yet. */
  onHold: number;
  toExpire: number;
  /** The money spent towards the next tier. */
  progress: number;
  /** Only a member whose profile is complete can spend points in the app. */
  isComplete: boolean;
  /** The id of the customer whose account the card is linked to. */
  customer?: number;
  transactions: Transaction[];
}

/** The customer for whom a card is looked up. */
interface Owner {
  id: number;
  email: string;
}

/** The mobile numbers of the first members, without their last digit. */
const numbers: Record<MarketCode, string> = {
  are: '50123456',
  sau: '50123456',
  kwt: '5001234',
  bhr: '3600123',
  qat: '5501234',
  egy: '100123456',
};
const phonesOf = (place: number) =>
  MARKET_CODES.map((code) => `${MARKET_CONFIG[code].countryCode.slice(1)}${numbers[code]}${place}`);

const cardNumberOf = (place: number) => `62990100${`${place}`.padStart(8, '0')}`;

/** How far the time in the Emirates is ahead of UTC, in milliseconds. */
const EMIRATES_UTC_OFFSET_MS = 4 * 60 * 60 * 1000;

/** Two purchases in each of the last twelve months. */
function history(place: number) {
  const today = new Date(Date.now() + EMIRATES_UTC_OFFSET_MS);
  return Array.from({ length: 24 }, (_, index): Transaction => {
    const brand = brands[(index + place) % brands.length];
    const total = 45 + ((index * 37 + place * 11) % 400);
    const day = index % 2 ? 4 : 1;
    return {
      number: `TX${place}${`${index}`.padStart(4, '0')}`,
      date: new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - Math.floor(index / 2), day)),
      brand: brand.code,
      location: (index % 3 ? store : onlineShop)(brand.value),
      market: 'are',
      total,
      isOnline: index % 3 === 0,
      points: index % 7 === 6 ? -total : total,
      status: index < 1 ? pending : confirmed,
    };
  });
}

const member = (place: number, name: string, rest: Partial<Member>): Member => ({
  card: cardNumberOf(place),
  name,
  email: `${name.split(' ')[0].toLowerCase()}@example.com`,
  phones: phonesOf(place),
  tier: tiers[0],
  points: 0,
  onHold: 0,
  toExpire: 0,
  progress: 0,
  isComplete: true,
  transactions: history(place),
  ...rest,
});

/** The members that exist at the start. */
const firstMembers = () => [
  member(1, 'Layla Haddad', {
    customer: 1,
    tier: tiers[1],
    points: 12500,
    onHold: 340,
    toExpire: 250,
    progress: 3200,
  }),
  member(2, 'Omar Saleh', { points: 4200, progress: 900 }),
  member(3, 'Yusuf Nasser', { customer: 3, points: 860, onHold: 45, isComplete: false, progress: 400 }),
  member(4, 'Salma Aziz', { tier: tiers[2], points: 30000, progress: 12000 }),
];

const membership = remember(() => ({
  all: firstMembers(),
  /** Customers who said that a card found for them is not theirs. */
  declined: [] as { card: string; customer: number }[],
}));
export const membersOf = (c: RequestContext) => membership(c).all;

export const memberWithCard = (c: RequestContext, card: unknown) =>
  membersOf(c).find((one) => one.card === card);
/** The member whose card is linked to this customer's account. */
export const memberOfCustomer = (c: RequestContext, id: number | undefined) =>
  membersOf(c).find(({ customer }) => id !== undefined && customer === id);

/** The member who earns and spends the points of a cart. */
export const memberOfCart = (c: RequestContext, { card, customer }: Cart) =>
  memberOfCustomer(c, customer) ?? memberWithCard(c, card);

/** Spends and earns the points of a new order. */
export function bookPoints(order: Order, member: Member | undefined) {
  const { points, market, number, total, placedAt } = order;
  if (!member) return void (points.earned = 0);
  points.earned = pointsEarned(market, order.subtotal - order.discount - points.paid, member.tier);
  member.points -= points.spent;
  member.onHold += points.earned;
  member.transactions.unshift({
    number,
    date: placedAt,
    brand: brands[0].code,
    location: onlineShop(brands[0].value),
    market,
    total,
    isOnline: true,
    points: points.earned - points.spent,
    status: pending,
  });
}

/**
 * The member whose card the shop suggests to a customer: the card that is linked to the account or, if there is none, an
 * unlinked card with the same e-mail address.
 */
export function memberSuggestedFor(c: RequestContext, { id, email }: Owner) {
  const isDeclined = ({ card }: Member) =>
    membership(c).declined.some((one) => one.card === card && one.customer === id);
  return (
    memberOfCustomer(c, id) ??
    membersOf(c).find((one) => one.email === email && !one.customer && !isDeclined(one))
  );
}

export function addMember(c: RequestContext, joined: Pick<Member, 'name' | 'email' | 'phones' | 'customer'>) {
  const all = membersOf(c);
  const added = member(all.length + 1, joined.name, { ...joined, isComplete: false, transactions: [] });
  all.push(added);
  return added;
}

/** Removes a card from an account. The shop no longer suggests it to this customer. */
export function declineCard(c: RequestContext, { card }: Member, customer: number) {
  membership(c).declined.push({ card, customer });
  for (const one of membersOf(c)) if (one.card === card && one.customer === customer) delete one.customer;
}

const linkStatusOf = ({ customer, isComplete }: Member) => (customer ? (isComplete ? '2' : '3') : '1');

const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000).toISOString().slice(0, 10);

export const balanceRecord = ({ card, points, onHold, toExpire }: Member) => ({
  tkr_identifier_number: card,
  tkr_points: points,
  tkr_on_hold_points: onHold,
  tkr_points_expiry_date: inDays(60),
  tkr_points_to_expire: toExpire,
});

/** The whole record of a member. */
export const memberRecord = (member: Member) => ({
  ...balanceRecord(member),
  tkr_link: linkStatusOf(member),
  tier_name: member.tier.value,
  tier_code: member.tier.code,
});

/** The loyalty attributes of a customer's record. */
export function loyaltyAttributes(c: RequestContext, owner: Owner) {
  const named = memberSuggestedFor(c, owner);
  const record = named ? memberRecord(named) : { tkr_link: '0', tkr_identifier_number: null };
  return Object.entries(record).map(([code, value]) => ({ attribute_code: code, name: code, value }));
}
export const isLoyaltyAttribute = (code: string) => /^(tkr|tier)_/.test(code);
