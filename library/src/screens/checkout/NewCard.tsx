import { useEffect } from 'react';
import { KorCardInput } from '../../components/payments/KorCardInput';
import type { CardType } from '../../domain/payments/cards';
import { forgetCards, holdCard } from '../../services/payments/cardInHand';
import { getCards } from '../../state/payments/cards';

/** The form for a new card to pay with. */
export function NewCard({ type }: { type: CardType }) {
  useEffect(
    () => () => {
      // A card that is no longer shown is not used. One from the list of cards takes the place of this form.
      if (!getCards().typed?.isFromList) forgetCards();
    },
    [],
  );
  return <KorCardInput onCard={(card) => holdCard(type, card)} />;
}
