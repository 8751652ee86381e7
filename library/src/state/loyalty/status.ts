import {
  isMember,
  linkStatusOf,
  LOYALTY_VIEWS,
  type LinkStatus,
  type LoyaltyHost,
  type LoyaltyView,
} from '../../domain/loyalty/status';
import { isGuestUser } from '../login';
import type { RootState } from '../store';
import { getCartCard, getMember, hasDeclinedCard } from './member';

export const getLinkStatus = (root?: RootState): LinkStatus => {
  const { tkr_link, tkr_identifier_number: card } = getMember(root);
  return isGuestUser(root) && card ? 'guest' : linkStatusOf(tkr_link);
};

/** Whether the shopper's order earns points: only on a card that is linked to the account or set on the cart. */
export function isEarning(root?: RootState) {
  const status = getLinkStatus(root);
  return isMember(status) || status === 'guest' || !!getCartCard(root);
}

/** What a page shows of the loyalty programme: `useAppSelector(getLoyaltyView('basket'))`. */
export const getLoyaltyView =
  <Host extends LoyaltyHost>(host: Host) =>
  (root?: RootState): LoyaltyView<Host> => {
    const views = LOYALTY_VIEWS[host];
    const status = getLinkStatus(root);
    const isDeclined = host === 'account' && status === 'found' && hasDeclinedCard(root);
    return views[isDeclined ? 'declined' : status];
  };
