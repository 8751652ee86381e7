import { StyleSheet } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_18B } from '../../theme/text';

interface Props {
  lable: string;
  /** For pages of the magazine. */
  isIA?: boolean;
  /** The page title of the magazine. */
  isIATitle?: boolean;
}

/** The heading of a section. */
export function KorHeaderText({ lable, isIA, isIATitle }: Props) {
  const color = !isIA ? theme.section_divider : isIATitle ? theme.primary : theme.black;
  return (
    <BodyText_18B testID="brsd_korheadertext_text" role="heading" style={[styles.text, { color }]}>
      {lable}
    </BodyText_18B>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
