import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useNavigation } from '../../navigation';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_13B } from '../../theme/text';

interface Props {
  label: string;
  /** The route to open. Without one the link goes back. */
  to?: string;
  /** Handed to the route as `paramName`. */
  params?: string;
  isFromAppointment?: boolean;
  fromPage?: string;
  underLine?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function KorClickableText({
  label,
  to,
  params,
  isFromAppointment,
  fromPage,
  underLine,
  style,
  testID,
}: Props) {
  const navigation = useNavigation();
  function open() {
    if (!to) navigation.goBack();
    else navigation.navigate(to, { ...(params && { paramName: params }), isFromAppointment, fromPage });
  }
  return (
    <Pressable role="link" onPress={open} style={styles.link}>
      <BodyText_13B testID={testID} style={[styles.text, underLine && styles.underlined, style]}>
        {label}
      </BodyText_13B>
    </Pressable>
  );
}

// The room around the text belongs to the link, and takes none from the page.
const ROOM = 14;

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: ROOM, margin: -ROOM },
  text: { color: theme.primary, textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
