import { useEffect } from 'react';
import { KorCardInput } from '../../components/payments/KorCardInput';
import type { CardType } from '../../domain/payments/cards';
import { forgetCards, setTypedCard } from '../../services/payments/typedCard';
import { getCards } from '../../state/payments/cards';

/** The form for a new card to pay with. */
export function NewCard({ type }: { type: CardType }) {
  useEffect(
    () => () => {
      // Forgets the card that was typed here, since the shopper no longer sees it. A card from the list of cards is
      // kept: it replaces this form.
      if (!getCards().typed?.isFromList) forgetCards();
    },
    [],
  );
  return <KorCardInput onCard={(card) => setTypedCard(type, card)} />;
}
