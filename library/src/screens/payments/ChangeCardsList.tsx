import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorCardInput } from '../../components/payments/KorCardInput';
import { KorPaymentCard } from './KorPaymentCard';
import { Sheet } from '../../components/Sheet';
import { hiddenNumber, type CardType, type TypedCard } from '../../domain/payments/cards';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { FormScrollView } from '../../platform/FormScrollView';
import { setTypedCard, chooseSavedCard } from '../../services/payments/typedCard';
import { useAppSelector } from '../../state/hooks';
import { getCards, validCardsOf } from '../../state/payments/cards';
import { GUTTER } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';

interface NewCardProps {
  onClose: () => void;
  onUse: (card: TypedCard) => void;
}

function NewCard({ onClose, onUse }: NewCardProps) {
  const [card, setCard] = useState<TypedCard>();
  return (
    <Sheet isTall isForm title={t('add_new_card')} onClose={onClose}>
      <FormScrollView contentContainerStyle={styles.page}>
        <KorCardInput onCard={setCard} />
        <PrimaryButton text={t('use_this_card')} isPossible={!!card} onPress={() => card && onUse(card)} />
      </FormScrollView>
    </Sheet>
  );
}

/** The choice of another card for the checkout. */
export default function ChangeCardsList() {
  const navigation = useNavigation();
  const { methodType } = useParams<'ChangeCardsList'>();
  const type: CardType = methodType === 'cards' ? 'cards' : 'cards_upapi';
  const cards = useAppSelector(getCards);
  const [isAdding, setAdding] = useState(false);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('change_payment_card')} />
      <ScrollView contentContainerStyle={styles.page}>
        <PrimaryButton text={t('add_new_card')} onPress={() => setAdding(true)} />
        <View role="list" style={styles.list}>
          {validCardsOf(cards, type).map((card) => (
            <KorPaymentCard
              key={card.public_hash}
              item={card}
              number={hiddenNumber(card.token_details.maskedCC)}
              action="use_this_card"
              onPress={() => {
                chooseSavedCard(type, card.public_hash);
                navigation.goBack();
              }}
            />
          ))}
        </View>
      </ScrollView>
      {isAdding && (
        <NewCard
          onClose={() => setAdding(false)}
          onUse={(card) => {
            setTypedCard(type, card, { isFromList: true });
            setAdding(false);
            navigation.goBack();
          }}
        />
      )}
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: GUTTER, padding: GUTTER },
  list: { gap: GUTTER },
});
