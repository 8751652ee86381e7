import { useEffect, useState } from 'react';
import { t } from '../../i18n';
import { orElse } from '../../platform/failures';
import { declineCard, findOwnCard, linkCard } from '../../services/loyalty/membership';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { getMember, hasDeclinedCard } from '../../state/loyalty/member';
import { useAction } from '../useAction';

/**
 * The card that is registered under the customer's e-mail address. They can link it without a one-time code, or decline it
 * because it isn't theirs. `refusal` is shown if the shop doesn't accept that they decline it.
 */
export function useKnownCard(refusal?: string) {
  const { tkr_identifier_number: number } = useAppSelector(getMember);
  const isDeclined = useAppSelector(hasDeclinedCard);
  const [isRefused, setRefused] = useState(false);
  const [failure, setFailure] = useState<string>();
  const { isRunning, run } = useAction(setFailure);

  const isGuest = useAppSelector(isGuestUser);
  const isMissing = !isGuest && !number && !isDeclined;
  useEffect(() => {
    if (isMissing) void findOwnCard().catch(orElse(undefined)); // After a failure the shopper types the number.
  }, [isMissing]);

  const card = isDeclined || isRefused ? undefined : number;
  return {
    /** The card number; undefined if none is known, the customer has declined it, or the shop has refused to link it. */
    card,
    isBusy: isRunning,
    failure,
    link: () =>
      run(async () => {
        setFailure(undefined);
        if (!card || (await linkCard(card))) return;
        setRefused(true);
        setFailure(t('loyalty_error_guest_checkout'));
      }),
    async decline() {
      setFailure(undefined);
      if (card && !(await declineCard(card))) setFailure(refusal);
    },
  };
}
