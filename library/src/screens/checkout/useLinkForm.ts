import { useEffect, useState } from 'react';
import {
  useCardSearch,
  type IdentifierChoice,
  type IdentifierType,
} from '../../components/loyalty/useCardSearch';
import { useAction } from '../../components/useAction';
import type { FoundMember } from '../../domain/loyalty/member';
import { hiddenNumber } from '../../domain/payments/cards';
import { removeCartCard, setCartCard } from '../../services/loyalty/cartCard';
import { findCard } from '../../services/loyalty/search';
import { getDraft } from '../../state/checkout';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { getCartCard, hasDeclinedCard, OrviNotYouClickedAction } from '../../state/loyalty/member';

const CHOICES: IdentifierChoice[] = [
  {
    type: 'phone',
    label: 'mobile_radio',
    missing: 'orvi_mob_no',
    wrong: 'phone_valid_error_guest_checkout',
    unknown: 'phone_error_guest_checkout',
  },
  {
    type: 'card',
    label: 'orvi_checkout_cNo',
    missing: 'orvi_card_no',
    wrong: 'card_valid_error_guest_checkout',
    unknown: 'loyalty_error_guest_checkout',
  },
  {
    type: 'email',
    label: 'orvi_checkout_email',
    missing: 'orvi_email_no',
    wrong: 'email_valid_error_guest_checkout',
    unknown: 'email_error_guest_checkout',
  },
];

/** The card that is registered under an e-mail address, until the shopper dismisses it. */
function useSuggestion(email?: string) {
  const [found, setFound] = useState<{ email: string; member: FoundMember }>();
  useEffect(() => {
    if (!email) return;
    let isCurrent = true;
    const suggest = (member: FoundMember | null) => {
      if (member && isCurrent) setFound({ email, member });
    };
    findCard({ email }).then(suggest, () => undefined); // A failure needs no message: the shopper can type a card.
    return () => {
      isCurrent = false;
    };
  }, [email]);
  return [found?.email === email ? found?.member : undefined, () => setFound(undefined)] as const;
}

/** Hides all but the last digits: a shopper who types the e-mail address of a member must not learn the card number. */
const masked = ({ tkr_identifier_number: card }: FoundMember) =>
  ({ type: 'card', value: hiddenNumber(card.slice(-4)) }) as const;

/** Sets a loyalty card on the cart, so that the order earns points. */
export function useLinkForm() {
  const dispatch = useAppDispatch();
  const cartCard = useAppSelector(getCartCard);
  const isNotYou = useAppSelector(hasDeclinedCard);
  const hasAddress = useAppSelector((root) => !!getDraft(root).delivery);
  const email = useAppSelector((root) => getDraft(root).delivery?.email);
  const [suggested, dismiss] = useSuggestion(cartCard || isNotYou ? undefined : email);
  const { isRunning, run } = useAction();
  const search = useCardSearch({
    choices: CHOICES,
    isOptional: true,
    obstacle: hasAddress ? undefined : 'select_address_first',
    onFound: setCartCard,
  });

  /** The card on the cart, or else the suggested one. The field shows it in place of what the shopper types. */
  const shown = cartCard ? (cartCard.identifier ?? masked(cartCard)) : suggested && masked(suggested);
  return {
    search: {
      ...search,
      choice: CHOICES.find(({ type }) => type === shown?.type) ?? search.choice,
      choose(type: IdentifierType) {
        dismiss();
        search.choose(type);
      },
    },
    lockedValue: shown?.value,
    isLinked: !!cartCard,
    isBusy: isRunning || search.form.isSending,
    apply: () => (suggested ? run(() => setCartCard(suggested, masked(suggested))) : search.form.submit()),
    decline: () =>
      run(async () => {
        if (cartCard) dispatch(OrviNotYouClickedAction(true));
        await removeCartCard(); // The shop may also have set the suggested card, though its response was lost.
        if (cartCard) search.choose('phone');
        else dismiss();
      }),
  };
}
