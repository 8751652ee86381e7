/**
 * How the shopper and the loyalty programme are linked:
 *
 * - `none`: no card is known for them.
 * - `found`: a card is registered under the account's e-mail address, but not linked to the account.
 * - `linked`: a member who can spend points in the app.
 * - `incomplete`: a member who has to complete the profile in the programme's own app before spending points.
 * - `declined`: the shopper has said that the card that was found is not theirs.
 * - `guest`: a guest who has joined. The card is known to this device only.
 */
export type LinkStatus = 'none' | 'found' | 'linked' | 'incomplete' | 'declined' | 'guest';

/** The statuses of customers. The back end's number for a status is its position in this list. */
const STATUSES: LinkStatus[] = ['none', 'found', 'linked', 'incomplete', 'declined'];

export const linkStatusOf = (tkr_link = 0): LinkStatus => STATUSES[tkr_link] ?? 'none';

/** Whether a card is linked to the customer's account. */
export const isMember = (status: LinkStatus) => status === 'linked' || status === 'incomplete';

const VIEWS = {
  /** The banner of the home page and of the Shop pages. */
  home: {
    none: 'join',
    found: 'join',
    linked: 'member',
    incomplete: 'member',
    declined: 'join',
    guest: 'member',
  },
  /** The banner of My account. */
  account: {
    none: 'join',
    found: 'linkCard',
    linked: 'points',
    incomplete: 'app',
    declined: 'join',
    guest: 'member',
  },
  basket: {
    none: 'join',
    found: 'linkCard',
    linked: 'points',
    incomplete: 'app',
    declined: 'join',
    guest: 'app',
  },
  /** Whether the product page offers to join or to link a card. */
  product: {
    none: 'joinLink',
    found: 'joinLink',
    linked: 'plain',
    incomplete: 'plain',
    declined: 'plain',
    guest: 'plain',
  },
  checkout: {
    none: 'cardForm',
    found: 'linkCard',
    linked: 'redemption',
    incomplete: 'app',
    declined: 'cardForm',
    guest: 'app',
  },
  rewards: {
    none: 'leave',
    found: 'linkCard',
    linked: 'rewards',
    incomplete: 'rewards',
    declined: 'leave',
    guest: 'leave',
  },
} as const satisfies Record<string, Record<LinkStatus, string>>;
export type LoyaltyHost = keyof typeof VIEWS;
export type LoyaltyView<Host extends LoyaltyHost> = (typeof VIEWS)[Host][LinkStatus];

/** What each page of the app shows to a shopper with each status. */
export const LOYALTY_VIEWS: { [Host in LoyaltyHost]: Record<LinkStatus, LoyaltyView<Host>> } = VIEWS;
