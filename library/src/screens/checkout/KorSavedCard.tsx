import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { leftToRight } from '../../domain/leftToRight';
import { codeLengthOf, hiddenNumber, kindOf, savedExpiry, type CardType } from '../../domain/payments/cards';
import { digitsOf } from '../../domain/validation';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { setTypedCode } from '../../services/payments/typedCard';
import { useAppSelector } from '../../state/hooks';
import { getCards, needsSecurityCode, newCardOf, preferredCard } from '../../state/payments/cards';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_14 } from '../../theme/text';
import { TextField } from '../../components/forms/TextField';
import { CodeHint } from '../../components/payments/KorCardInput';
import { RadioMark } from '../../components/RadioMark';

/** The field for the security code of a saved card. Without `length` any code of three or four digits is complete. */
function Code({ length }: { length?: number }) {
  const shortest = length ?? 3;
  const [code, setCode] = useState('');
  // Forgets the code when its field disappears: a payment must not use a code that the shopper no longer sees.
  useEffect(() => () => setTypedCode(''), []);
  return (
    <View style={styles.code}>
      <TextField
        testID="brsd_korsavedcard_cvv"
        keyboardType="number-pad"
        autoComplete="cc-csc"
        secureTextEntry
        title={t('cvv')}
        value={code}
        maxLength={length ?? 4}
        error={code && code.length < shortest ? t('invalid_cvv_number') : undefined}
        isCheckedAtOnce
        end={length && <CodeHint />}
        onChangeText={(text) => {
          const typed = digitsOf(text);
          setCode(typed);
          setTypedCode(typed.length < shortest ? '' : typed);
        }}
      />
    </View>
  );
}

interface Props {
  type: CardType;
  /** Draws the number as a radio button, for a choice between this card and a new one. */
  onSelection?: () => void;
  isSelected?: boolean;
}

/** The card to pay with: a saved one, or the last digits and the expiry of a new one. */
export function KorSavedCard({ type, onSelection, isSelected = true }: Props) {
  const navigation = useNavigation();
  const cards = useAppSelector(getCards);
  const typed = newCardOf(cards, type);
  const card = typed?.isFromList ? undefined : preferredCard(cards, type);
  const lastDigits = card ? card.token_details.maskedCC : typed?.lastDigits;
  const expiry = card ? savedExpiry(card) : typed?.expiry;
  const length = onSelection && card && codeLengthOf(kindOf(card)?.brand);
  // The number of presses on "Change". It is part of the code field's key, so that each press empties the field.
  const [changes, setChanges] = useState(0);
  const number = (
    <BodyText_14 testID="brsd_korcard_cardNoValue" style={styles.number}>
      {t('card_NO')}: {leftToRight(hiddenNumber(lastDigits))}
    </BodyText_14>
  );
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        {onSelection ? (
          <Pressable
            role="radio"
            aria-checked={isSelected}
            onPress={isSelected ? undefined : onSelection}
            style={styles.choice}
          >
            <RadioMark isSelected={isSelected} />
            {number}
          </Pressable>
        ) : (
          number
        )}
        <Pressable
          role="button"
          hitSlop={10}
          onPress={() => {
            setChanges(changes + 1);
            navigation.navigate('ChangeCardsList', { methodType: type });
          }}
        >
          <BodyText_14 testID="brsd_korcard_change_text" style={styles.change}>
            {t('change')}
          </BodyText_14>
        </Pressable>
      </View>
      {expiry !== undefined && (
        <View style={[styles.block, onSelection && styles.besideRadio]}>
          <BodyText_12 testID="brsd_korcard_expiryvalue_text" style={styles.number}>
            {t('expires_mirel')}: {expiry}
          </BodyText_12>
          {card && isSelected && needsSecurityCode(cards, type, card) && (
            <Code key={`${card.public_hash} ${changes}`} length={length} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ofHeight(1) },
  line: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(3) },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ofWidth(3), minHeight: 44 },
  number: { flex: 1, color: theme.secondary },
  besideRadio: { marginStart: ofWidth(9.4) },
  change: { textDecorationLine: 'underline', color: theme.primary },
  code: { width: '50%', marginTop: ofHeight(1) },
});
