import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';

interface Props {
  message: string;
  containerStyle?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
}

/** A message on a coloured background. */
export function KorNormalMessage({ message, containerStyle, messageStyle }: Props) {
  return (
    <View style={[styles.box, containerStyle]}>
      <BodyText_13 testID="brsd_kornormalmessage_text" style={[styles.message, messageStyle]}>
        {message}
      </BodyText_13>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: ofWidth(2.13), backgroundColor: theme.message_background },
  message: { paddingVertical: ofWidth(2.67), textAlign: 'center', color: theme.filterTagText },
});
