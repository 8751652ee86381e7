import { StyleSheet, View } from 'react-native';
import type { CardType } from '../../domain/payments/cards';
import { t } from '../../i18n';
import { chooseNewCard, chooseSavedCard } from '../../services/payments/typedCard';
import { useAppSelector } from '../../state/hooks';
import { getCards, newCardOf, preferredCard } from '../../state/payments/cards';
import { ofHeight } from '../../theme/sizes';
import { KorNewCard } from './KorNewCard';
import { KorSavedCard } from './KorSavedCard';

/** The choice between a saved card and a new one, for brands that offer both in the checkout itself. */
export default function KorMultipleCards({ type }: { type: CardType }) {
  const cards = useAppSelector(getCards);
  const saved = preferredCard(cards, type);
  const isNew = newCardOf(cards, type)?.isFromList === false;
  return (
    <View
      testID="brsd_kormultiplesards_view"
      role="radiogroup"
      aria-label={t('payment_cards')}
      style={styles.cards}
    >
      <KorSavedCard
        type={type}
        isSelected={!isNew}
        onSelection={() => saved && chooseSavedCard(type, saved.public_hash)}
      />
      <KorNewCard type={type} isSelected={isNew} onSelection={() => chooseNewCard(type)} />
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: ofHeight(1) } });
