import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { Stars, sizeOfStars } from '../rows/KorRatingRow';

interface Props {
  /** From 1 to 5; 0 while nothing is chosen. */
  value: number;
  label: string;
  onChoose: (stars: number) => void;
}

/** Five stars to press. */
export const StarChoice = ({ value, label, onChoose }: Props) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    <View aria-hidden>
      <Stars rating={value} style={styles.stars} />
    </View>
    <View style={styles.presses}>
      {[1, 2, 3, 4, 5].map((stars) => (
        <Pressable
          key={stars}
          role="radio"
          aria-label={`${stars} / 5`}
          aria-checked={stars === value}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => onChoose(stars)}
          style={styles.press}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start' },
  stars: sizeOfStars(32),
  presses: { position: 'absolute', inset: 0, flexDirection: 'row' },
  press: { flex: 1 },
});
