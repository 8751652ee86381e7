import { StyleSheet, View } from 'react-native';
import { instalments } from '../../domain/payments/instalments';
import { t } from '../../i18n';
import { priceText } from '../../services/money';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_11, BodyText_12, BodyText_12B } from '../../theme/text';

const DATES = ['today', 'first_month', 'second_month', 'third_month'] as const;

interface Props {
  total: number;
  parts: number;
  /** The colour of the circles, which is the provider's own. */
  colour: string;
}

/** What is paid to a pay-later provider, and when. */
export function PaymentSchedule({ total, parts, colour }: Props) {
  const decimals = useAppSelector(getMarketConfig)?.currencyDecimal ?? 2;
  return (
    <View role="list" testID="payment_schedule" style={styles.schedule}>
      {instalments(total, Math.min(parts, DATES.length), decimals).map((amount, index) => (
        <View key={DATES[index]} role="listitem" style={styles.part}>
          <View aria-hidden style={[styles.circle, { backgroundColor: colour }]}>
            <BodyText_12B style={styles.text}>{index + 1}</BodyText_12B>
          </View>
          <BodyText_12 isFitted style={styles.text}>
            {priceText(amount)}
          </BodyText_12>
          <BodyText_11 style={styles.date}>{t(DATES[index])}</BodyText_11>
        </View>
      ))}
    </View>
  );
}

const CIRCLE = 32;

const styles = StyleSheet.create({
  schedule: { flexDirection: 'row', gap: 8 },
  part: { flex: 1, minWidth: 0, alignItems: 'center', gap: 4 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
  },
  text: { textAlign: 'center', color: theme.primary },
  date: { textAlign: 'center', color: theme.light_gray },
});
