import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { parseInput, type Amount } from '../../domain/money';
import { priceText } from '../../services/money';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';

interface Props {
  amount?: Amount;
  /** The price before a reduction. */
  former?: Amount;
  size?: number;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** A price on a single line, with the former price struck through. */
export function Price({ amount = 0, former = 0, size = 13, style, testID }: Props) {
  const price = priceText(amount);
  const before = priceText(former);
  const isReduced = before !== price && parseInput(former) > parseInput(amount);
  return (
    <BodyText_13
      isFitted
      testID={testID}
      style={[styles.price, isReduced && styles.reduced, { fontSize: fontResize(size) }, style]}
    >
      {price}
      {isReduced && (
        <>
          {'  '}
          <Text style={styles.former}>{before}</Text>
        </>
      )}
    </BodyText_13>
  );
}

const styles = StyleSheet.create({
  price: { color: theme.black },
  reduced: { color: theme.priceValue },
  former: { textDecorationLine: 'line-through', color: theme.black },
});
