import { FIRST_TIER, tiersIn } from '../../domain/loyalty/dictionaries';
import { progressIn } from '../../domain/loyalty/progress';
import { useFocusEffect } from '../../navigation';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMember } from '../../state/loyalty/member';
import {
  getTierTrackers,
  OrviGetTierInfoAction,
  OrviGetTierProgress,
  OrviGetUserPointsAction,
} from '../../state/loyalty/programme';
import { useLateReturn } from '../useLateReturn';
import { useReconnect } from '../useReconnect';
import { useDictionary } from './useDictionary';

/**
 * The shopper's card and tier, and the progress towards the next tier. They are reloaded when the page gains focus, and when
 * the shopper returns to the app late.
 */
export function useMembership() {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(isGuestUser);
  function reload() {
    if (isGuest) return;
    dispatch(OrviGetTierInfoAction());
    dispatch(OrviGetUserPointsAction());
    dispatch(OrviGetTierProgress());
  }
  useFocusEffect(reload);
  useLateReturn(reload);
  useReconnect(reload); // The phone may have had no network when the shopper returned.

  const member = useAppSelector(getMember);
  const { tier_code: tier = FIRST_TIER } = member;
  const tiers = tiersIn(useDictionary('TKR_TIER_TYPES'));
  const place = tiers.findIndex(({ code }) => code === tier);
  return {
    isGuest,
    member,
    /** The code of the member's tier, which is also the key of its name. */
    tier,
    /** The code of the next tier; undefined for the highest one. */
    next: place < 0 ? undefined : tiers[place + 1]?.code,
    progress: progressIn(useAppSelector(getTierTrackers)),
  };
}
export type Membership = ReturnType<typeof useMembership>;
