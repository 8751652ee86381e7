import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { Destination } from '../../domain/routes';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13B } from '../../theme/text';

interface Props {
  label: string;
  /** The route to open; by default the link goes back. */
  to?: Destination;
  /** Called instead of opening a route. */
  onPress?: () => void;
  underLine?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function KorClickableText({ label, to, onPress, underLine, style, testID }: Props) {
  const navigation = useNavigation();
  const open = () => (to ? navigation.navigate(to.route, to.params) : navigation.goBack());
  return (
    <Pressable role="link" onPress={onPress ?? open} style={styles.link}>
      <BodyText_13B testID={testID} style={[styles.text, underLine && styles.underlined, style]}>
        {label}
      </BodyText_13B>
    </Pressable>
  );
}

// Enlarges the pressable area without moving the elements around it.
const PRESS_MARGIN = 14;

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: PRESS_MARGIN, margin: -PRESS_MARGIN },
  text: { color: theme.primary, textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
