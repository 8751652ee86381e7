import { ScrollView, StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { Loaded } from '../../components/Loaded';
import { KorGenericError } from '../../components/notices/KorGenericError';
import { KorPaymentCard } from './KorPaymentCard';
import { useLoad } from '../../components/useLoad';
import { maskedNumber } from '../../domain/payments/cards';
import { t } from '../../i18n';
import { Pulse } from '../../platform/Pulse';
import { loadSavedCards, isUndoOffered, removeCard, restoreCards } from '../../services/payments/savedCards';
import { useAppSelector } from '../../state/hooks';
import { getCards, savedCardsOf } from '../../state/payments/cards';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';

const skeleton = (
  <Pulse style={{ gap: GUTTER }}>
    {[0, 1].map((card) => (
      <View key={card} aria-busy style={{ height: ofHeight(17), backgroundColor: theme.white }} />
    ))}
  </Pulse>
);

/** The customer's saved cards. */
export default function PaymentCards() {
  const load = useLoad(() => loadSavedCards());
  const cards = useAppSelector(getCards);
  const canUndo = isUndoOffered.useValue();
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('payment_cards')} />
      <ScrollView contentContainerStyle={styles.page}>
        <Loaded
          {...load}
          content={savedCardsOf(cards)}
          skeleton={skeleton}
          empty={<BodyText_14 style={styles.nothing}>{t('you_do_not_have_any_saved_cards')}</BodyText_14>}
        >
          {(all) => (
            <View testID="brsd_paymentcard_flatlist" role="list" style={styles.list}>
              {all.map((card) => (
                <KorPaymentCard
                  key={card.public_hash}
                  item={card}
                  number={maskedNumber(card)}
                  action="remove"
                  onPress={() => removeCard(card)}
                />
              ))}
            </View>
          )}
        </Loaded>
      </ScrollView>
      {canUndo && (
        <KorGenericError
          ErrorType="toast"
          isvalid
          message={t('your_card_has_been_removed_successfully')}
          clickText={t('undo')}
          onPressRightText={restoreCards}
        />
      )}
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { padding: GUTTER },
  list: { gap: GUTTER },
  nothing: { marginTop: ofHeight(10), textAlign: 'center', color: theme.subheader },
});
