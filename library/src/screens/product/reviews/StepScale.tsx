import { StyleSheet, View } from 'react-native';
import { lightTheme as theme } from '../../../theme/palettes';
import { BodyText_12 } from '../../../theme/text';

interface Props {
  /** From 1. */
  value: number;
  steps: number;
  from: string;
  to: string;
}

/** A rating between two ends that have names, such as "Too small" and "Too large". */
export function StepScale({ value, steps, from, to }: Props) {
  const marked = Math.round(value);
  return (
    <View role="img" aria-label={`${from} – ${to}: ${marked} / ${steps}`}>
      <View style={styles.row}>
        <View style={styles.line} />
        {Array.from({ length: steps }, (_, place) => (
          <View key={place} style={[styles.step, place + 1 === marked && styles.marked]} />
        ))}
      </View>
      <View style={styles.row}>
        <BodyText_12 style={styles.end}>{from}</BodyText_12>
        <BodyText_12 style={styles.end}>{to}</BodyText_12>
      </View>
    </View>
  );
}

const BALL = 15;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  line: {
    position: 'absolute',
    top: BALL / 2 - 1,
    start: 0,
    end: 0,
    height: 2,
    backgroundColor: theme.price_border,
  },
  step: {
    width: BALL,
    height: BALL,
    borderRadius: BALL / 2,
    borderWidth: 2,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  marked: { borderColor: theme.primary, backgroundColor: theme.primary },
  end: { marginTop: 4, color: theme.light_gray },
});
