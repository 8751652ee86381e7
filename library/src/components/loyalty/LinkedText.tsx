import { StyleSheet } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_14 } from '../../theme/text';

interface Props {
  text: string;
  /** The words of the text that are underlined. */
  link: string;
  onPress: () => void;
  testID?: string;
}

/** A sentence with a link. The whole sentence can be pressed. */
export function LinkedText({ text, link, onPress, testID }: Props) {
  const words = link.trim();
  const [before, after] = text.split(words);
  return (
    <Pressable testID={testID} role="link" hitSlop={8} onPress={onPress}>
      <BodyText_14 style={styles.text}>
        {before}
        {after !== undefined && <BodyText_14 style={styles.link}>{words}</BodyText_14>}
        {after}
      </BodyText_14>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', fontFamily: fontsOrvi.OrviLight, color: theme.orviGray },
  link: { fontFamily: fontsOrvi.OrviLight, color: theme.orviLink, textDecorationLine: 'underline' },
});
