import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { parseInput, type Amount } from '../../domain/money';
import { t } from '../../i18n';
import { SpokenPart, spokenAs } from '../../platform/spoken';
import { mathAbsolute, withCurrency } from '../../services/money';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13, TextPart } from '../../theme/text';

interface Props {
  amount?: Amount;
  /** The price before a reduction. */
  former?: Amount;
  /** Formats the amounts, without the currency. Pass `addZeroes` where a price of 0 has to read "0", without decimals. */
  format?: (amount: Amount) => string;
  size?: number;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** A price on a single line, with the former price struck through. Screen readers say which price is current. */
export function Price({ amount = 0, former = 0, format = mathAbsolute, size = 13, style, testID }: Props) {
  const price = withCurrency(format(amount));
  const before = withCurrency(format(former));
  const isReduced = before !== price && parseInput(former) > parseInput(amount);
  const now = `${t('now_text')} `;
  const was = `${t('was_text')} `;
  return (
    <BodyText_13
      {...(isReduced && spokenAs(`${now}${price}, ${was}${before}`))}
      isFitted
      testID={testID}
      style={[styles.price, isReduced && styles.reduced, { fontSize: fontResize(size) }, style]}
    >
      {isReduced && <SpokenPart>{now}</SpokenPart>}
      {price}
      {isReduced && (
        <>
          {'  '}
          <SpokenPart>{was}</SpokenPart>
          <TextPart style={styles.former}>{before}</TextPart>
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
