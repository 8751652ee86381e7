import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenNumber, savedExpiry, type CardType } from '../../domain/payments/cards';
import { digitsOf } from '../../domain/validation';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { holdCode } from '../../services/payments/cardInHand';
import { useAppSelector } from '../../state/hooks';
import { getCards, needsCode, payingCard } from '../../state/payments/cards';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_14 } from '../../theme/text';
import { TextField } from '../../components/forms/TextField';

/** The field for the security code of a saved card. */
function Code() {
  const [code, setCode] = useState('');
  // A code that is no longer shown is not used.
  useEffect(() => () => holdCode(''), []);
  return (
    <View style={styles.code}>
      <TextField
        testID="brsd_korsavedcard_cvv"
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="cc-csc"
        secureTextEntry
        title={t('cvv')}
        value={code}
        maxLength={4}
        error={code && code.length < 3 ? t('invalid_cvv_number') : undefined}
        onChangeText={(text) => {
          const typed = digitsOf(text);
          setCode(typed);
          holdCode(typed.length < 3 ? '' : typed);
        }}
      />
    </View>
  );
}

/** The card to pay with: a saved one, or the last digits of a new one. */
export function KorSavedCard({ type }: { type: CardType }) {
  const navigation = useNavigation();
  const cards = useAppSelector(getCards);
  const card = payingCard(cards, type);
  const lastDigits = card ? card.token_details.maskedCC : cards.typed?.lastDigits;
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <BodyText_14 testID="brsd_korcard_cardNoValue" style={styles.number}>
          {t('card_NO')}: {`\u2066${hiddenNumber(lastDigits)}\u2069`}
        </BodyText_14>
        <Pressable
          role="button"
          hitSlop={10}
          onPress={() => navigation.navigate('ChangeCardsList', { methodType: type })}
        >
          <BodyText_14 testID="brsd_korcard_change_text" style={styles.change}>
            {t('change')}
          </BodyText_14>
        </Pressable>
      </View>
      {card && (
        <BodyText_12 testID="brsd_korcard_expiryvalue_text" style={styles.number}>
          {t('expires_mirel')}: {savedExpiry(card)}
        </BodyText_12>
      )}
      {card && needsCode(cards, type, card) && <Code key={card.public_hash} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ofHeight(1) },
  line: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  number: { flex: 1, color: theme.secondary },
  change: { textDecorationLine: 'underline', color: theme.primary },
  code: { width: '50%', marginTop: ofHeight(1) },
});
