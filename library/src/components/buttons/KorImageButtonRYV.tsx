import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useDarkScheme } from '../../platform/colourScheme';
import { Pressable } from '../../platform/Pressable';
import { brsdfonts } from '../../theme/otherFonts';
import { darkTheme, lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { ButtonSpinner } from './ButtonSpinner';

interface Props {
  text: string;
  onPress?: () => void;
  /** Drawn in grey, but still pressable. */
  disablemode?: boolean;
  showAddLoading?: boolean;
  /** Dims while it is pressed. */
  showTouchIntraction?: boolean;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** The round add-to-bag button. */
export function KorImageButtonRYV({
  text,
  onPress,
  disablemode,
  showAddLoading,
  showTouchIntraction,
  textStyle,
  testID = '',
}: Props) {
  const spinnerColour = useDarkScheme() ? darkTheme.primary : theme.app_background;
  return (
    <Pressable
      testID={`${testID}ButtonContainer`}
      role="button"
      aria-label={text}
      aria-disabled={disablemode}
      aria-busy={showAddLoading}
      onPress={onPress}
      style={({ pressed }) => [styles.room, pressed && showTouchIntraction && styles.pressed]}
    >
      <View testID={`${testID}BagContainer`} style={[styles.pill, disablemode && styles.greyPill]}>
        <View testID={`${testID}IconwithImage`}>
          {showAddLoading ? (
            <ButtonSpinner color={spinnerColour} style={styles.spinner} />
          ) : (
            <BodyText_16 testID={testID} style={[styles.label, disablemode && styles.greyLabel, textStyle]}>
              {text}
            </BodyText_16>
          )}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  room: { alignSelf: 'flex-start', paddingVertical: ofHeight(1) },
  pill: {
    width: ofWidth(44),
    height: ofWidth(12),
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.btn_bg,
  },
  greyPill: { backgroundColor: theme.zrgreymf },
  pressed: { opacity: 0.5 },
  spinner: { width: 10, height: ofHeight(5.5) },
  label: { fontFamily: brsdfonts.next_demi, letterSpacing: 1, color: theme.btn_text },
  greyLabel: { color: theme.stepindicatorgrey },
});
