import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13B } from '../../theme/text';

interface Props {
  label: string;
  blackColor?: boolean;
  smallText?: boolean;
  allowFontScaling?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** The heading of a section. */
export function KorTitleText({ label, blackColor, smallText, allowFontScaling, style, testID = '' }: Props) {
  return (
    <BodyText_13B
      testID={`brsd_kortitletext_${testID}`}
      role="heading"
      allowFontScaling={allowFontScaling}
      style={[styles.title, blackColor && styles.black, smallText && styles.small, style]}
    >
      {label}
    </BodyText_13B>
  );
}

const styles = StyleSheet.create({
  title: { color: theme.primary, letterSpacing: 0.5 },
  black: { color: theme.black },
  small: { fontSize: fontResize(12) },
});
