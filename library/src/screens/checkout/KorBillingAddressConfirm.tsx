import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { RadioMark } from '../../components/RadioMark';

interface Props {
  /** The delivery address is the billing address. */
  isEnabled: boolean;
  onAnswer: (isEnabled: boolean) => void;
  label?: string;
  YesLabel?: string;
  NoLabel?: string;
}

/** Asks whether the delivery address is the billing address, too. */
export function KorBillingAddressConfirm({
  isEnabled,
  onAnswer,
  label = t('billing_address_confirm'),
  YesLabel = t('YES_Billing'),
  NoLabel = t('NO_Billing'),
}: Props) {
  const answer = (isYes: boolean) => (
    <Pressable
      role="radio"
      aria-checked={isYes === isEnabled}
      onPress={() => onAnswer(isYes)}
      style={styles.answer}
    >
      <RadioMark isSelected={isYes === isEnabled} />
      <BodyText_13 style={styles.text}>{isYes ? YesLabel : NoLabel}</BodyText_13>
    </Pressable>
  );
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      <BodyText_13 style={[styles.text, styles.question]}>{label}</BodyText_13>
      {answer(true)}
      {answer(false)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofHeight(9),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  question: { flex: 1 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  text: { color: theme.light_gray },
});
