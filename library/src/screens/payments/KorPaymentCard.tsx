import type { ReactNode } from 'react';
import { View } from 'react-native';
import { leftToRight } from '../../domain/leftToRight';
import { kindOf, savedExpiry, type SavedCard } from '../../domain/payments/cards';
import { t, type TextKey } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_13, BodyText_13B, BodyText_15 } from '../../theme/text';
import { PaymentMethodLogo } from '../../components/payments/marks';

interface LineProps {
  label: TextKey;
  labelID: string;
  valueID: string;
  children: ReactNode;
}

const Line = ({ label, labelID, valueID, children }: LineProps) => (
  <View style={styles.line}>
    <BodyText_13B testID={labelID} style={styles.label}>
      {t(label)}:
    </BodyText_13B>
    <BodyText_15 testID={valueID} style={styles.value}>
      {children}
    </BodyText_15>
  </View>
);

interface Props {
  item: SavedCard;
  /** The masked number. */
  number: string;
  /** The text of the button. */
  action: TextKey;
  onPress: () => void;
}

/** A saved card. */
export function KorPaymentCard({ item, number, action, onPress }: Props) {
  const kind = kindOf(item);
  const name = kind && t(kind.name);
  return (
    <View role="listitem" testID="CardStyle" style={styles.card}>
      <View style={styles.header}>
        {kind && <PaymentMethodLogo of={kind.brand} />}
        <BodyText_13B testID="CardType" style={styles.kind}>
          {name}
        </BodyText_13B>
        <Pressable
          role="button"
          aria-label={`${t(action)}, ${name ?? ''} ${number}`}
          hitSlop={12}
          onPress={onPress}
        >
          <BodyText_13 testID="RemoveCard" style={styles.link}>
            {t(action)}
          </BodyText_13>
        </Pressable>
      </View>
      <View style={styles.body}>
        <Line
          label="card_NO"
          labelID="brsd_korpaymentcard_textcardno"
          valueID="brsd_korpaymentcard_textcardnodisplay"
        >
          {leftToRight(number)}
        </Line>
        <Line
          label="expires_mirel"
          labelID="brsd_korpaymentcard_textcardexpirytext"
          valueID="brsd_korpaymentcard_textcardexpirytext"
        >
          {savedExpiry(item)}
        </Line>
      </View>
    </View>
  );
}

const styles = styleSet('KorPaymentCardStyle', {
  card: { backgroundColor: theme.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofHeight(6),
    paddingHorizontal: ofWidth(4),
    backgroundColor: theme.card_header,
  },
  kind: { flex: 1, color: theme.primary },
  link: { textDecorationLine: 'underline', color: theme.primary },
  body: { gap: ofHeight(1), paddingHorizontal: ofWidth(4), paddingVertical: ofHeight(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(2) },
  label: { color: theme.subheader },
  value: { color: theme.subheader },
});
