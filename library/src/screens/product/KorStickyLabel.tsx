import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13 } from '../../theme/text';

interface Props {
  text: string;
  /** In the warning colour. */
  isActive?: boolean;
  /** With a pink border. */
  disable?: boolean;
  testID?: string;
}

/** The reason why a product can't be bought. */
export function KorStickyLabel({ text, isActive, disable, testID }: Props) {
  return (
    <BodyText_13
      testID={testID}
      role="status"
      style={[styles.label, isActive && styles.warning, disable && styles.pink]}
    >
      {text}
    </BodyText_13>
  );
}

const styles = StyleSheet.create({
  label: {
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.btn_disabled_border,
    textAlign: 'center',
    color: theme.black,
  },
  warning: { color: theme.alert },
  pink: { borderColor: theme.pink },
});
