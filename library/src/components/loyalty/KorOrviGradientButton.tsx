import { StyleSheet } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { fontResize, fonts } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';
import { ButtonSpinner } from '../buttons/ButtonSpinner';
import { gradient } from './gradient';

interface Props {
  label: string;
  onPress: () => void;
  /** The colours of the gradient, from its centre outwards. */
  colors?: string[];
  /** White, with the gradient as its border. */
  isOutLine?: boolean;
  disable?: boolean;
  /** Shows a spinner and ignores presses while its action is running. */
  isBusy?: boolean;
  testID?: string;
}

const PURPLE = [theme.orviPurpleLight, theme.orviPurpleMedium];

/** A wide, round button of the loyalty programme. */
export function KorOrviGradientButton({
  label,
  onPress,
  colors = PURPLE,
  isOutLine,
  disable,
  isBusy,
  testID,
}: Props) {
  const centre = `${isOutLine ? 0 : ofWidth(35)}px ${ofWidth(6.13)}px`;
  const fill = gradient(`radial-gradient(circle ${ofWidth(45)}px at ${centre}, ${colors.join(', ')})`);
  return (
    <Pressable
      testID={testID}
      role="button"
      disabled={disable || isBusy}
      aria-busy={isBusy}
      onPress={onPress}
      style={[styles.button, fill, disable && styles.disabled]}
    >
      <BodyText_16 style={[styles.label, isOutLine && styles.outlined, isBusy && styles.hidden]}>
        {label}
      </BodyText_16>
      {isBusy && (
        <ButtonSpinner color={isOutLine ? theme.orviPurpleMedium : theme.white} style={styles.busy} />
      )}
    </Pressable>
  );
}

const ROUND = fontResize(28);

const styles = StyleSheet.create({
  button: { width: '100%', minHeight: ofWidth(12.26), padding: 2, borderRadius: ROUND },
  disabled: { opacity: 0.3 },
  label: {
    flex: 1,
    paddingVertical: fontResize(12),
    borderRadius: ROUND,
    textAlign: 'center',
    fontFamily: fonts.OrviPTSansBold,
    color: theme.white,
  },
  hidden: { opacity: 0 },
  busy: { position: 'absolute', inset: 0 },
  outlined: { color: theme.orviPurpleMedium, backgroundColor: theme.white },
});
