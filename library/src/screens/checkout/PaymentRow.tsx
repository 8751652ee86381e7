import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaymentMethod } from '../../domain/payments/methods';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_12, BodyText_13 } from '../../theme/text';
import { RadioMark } from '../../components/RadioMark';
import { PaymentMethodLogo } from '../../components/payments/marks';

interface Props {
  method: PaymentMethod;
  title: string;
  isSelected: boolean;
  isEnabled: boolean;
  onPress: () => void;
  /** Stands after the title. */
  more?: ReactNode;
  /** Stands below the title, whether the row is chosen or not. */
  note?: string;
  /** Shown below the row once it is chosen. */
  children?: ReactNode;
}

/** One payment method. */
export function PaymentRow({ method, title, isSelected, isEnabled, onPress, more, note, children }: Props) {
  const color = isEnabled ? theme.primary : theme.payment_dis_label;
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Pressable
          role="radio"
          aria-label={title}
          aria-checked={isSelected}
          aria-disabled={!isEnabled}
          disabled={!isEnabled}
          testID={`brsd_payment_${method.type}`}
          onPress={isSelected ? undefined : onPress}
          style={StyleSheet.absoluteFill}
        />
        <View aria-hidden style={styles.name}>
          <RadioMark isSelected={isSelected} color={isSelected ? theme.primary : color} />
          <BodyText_13 numberOfLines={2} style={[styles.title, { color }]}>
            {title}
          </BodyText_13>
        </View>
        {more}
        {method.logo && (
          <View style={styles.mark}>
            <PaymentMethodLogo of={method.logo} isFaded={!isEnabled} />
          </View>
        )}
      </View>
      {note && <BodyText_12 style={styles.note}>{note}</BodyText_12>}
      {isSelected && children && <View style={styles.below}>{children}</View>}
    </View>
  );
}

const styles = styleSet('PaymentRowStyle', {
  row: { backgroundColor: theme.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: Math.max(44, ofHeight(6.5)),
    paddingHorizontal: GUTTER,
  },
  // Presses on the name and the logo reach the radio button behind them.
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ofWidth(3), pointerEvents: 'none' },
  mark: { pointerEvents: 'none' },
  title: { flexShrink: 1 },
  note: { paddingHorizontal: GUTTER, paddingBottom: ofHeight(1), color: theme.payment_dis_label },
  below: {
    marginHorizontal: GUTTER,
    paddingVertical: ofHeight(2),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.separatorColor,
  },
});
