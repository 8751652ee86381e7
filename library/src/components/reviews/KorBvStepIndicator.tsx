import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_12 } from '../../theme/text';

interface Props {
  /** From 1; 0 while nothing is chosen. */
  value?: number;
  steps: number;
  /** The names of both ends. */
  from: string;
  to: string;
  /** Lets the shopper choose among steps with these names. */
  choice?: { question: string; names: string[]; onChoose: (step: number) => void };
}

/** A rating between two ends that have names, such as "Too small" and "Too large". */
export function KorBvStepIndicator({ value, steps, from, to, choice }: Props) {
  const marked = value && Math.round(value);
  return (
    <View
      accessible={!choice}
      role={choice ? 'radiogroup' : 'img'}
      aria-label={choice?.question ?? `${from} – ${to}: ${marked} / ${steps}`}
    >
      <View style={styles.row}>
        <View style={styles.line} />
        {Array.from({ length: steps }, (_, place) => {
          const isMarked = place + 1 === marked;
          const ball = [styles.step, isMarked && styles.marked];
          if (!choice) return <View key={place} style={ball} />;
          return (
            <Pressable
              key={place}
              role="radio"
              aria-label={choice.names[place]}
              aria-checked={isMarked}
              hitSlop={8}
              onPress={() => choice.onChoose(place + 1)}
              style={[ball, styles.choice]}
            />
          );
        })}
      </View>
      <View style={styles.row}>
        <BodyText_12 style={styles.end}>{from}</BodyText_12>
        <BodyText_12 style={styles.end}>{to}</BodyText_12>
      </View>
    </View>
  );
}

const BALL = 15;
const CHOICE = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { position: 'absolute', start: 0, end: 0, height: 2, backgroundColor: theme.price_border },
  step: {
    width: BALL,
    height: BALL,
    borderRadius: BALL / 2,
    borderWidth: 2,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  choice: { width: CHOICE, height: CHOICE, borderRadius: CHOICE / 2 },
  marked: { borderColor: theme.primary, backgroundColor: theme.primary },
  end: { marginTop: 4, color: theme.light_gray },
});
