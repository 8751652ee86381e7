import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12B } from '../../theme/text';
import { Icon } from '../Icon';
import { ButtonSpinner } from './ButtonSpinner';

interface Look {
  /** Filled. */
  isActive?: boolean;
  /** Drawn in grey, but still pressable, so that a form can show what is missing. */
  disable?: boolean;
  /** Outlined, without a background. */
  isTransparent?: boolean;
}

interface Props extends Look {
  text: string;
  /** Whether its action is possible: the button is filled then. Otherwise it is grey, and a press does nothing. */
  isPossible?: boolean;
  /** What the button acts on. Screen readers say it, because in a list each product has a button with the same text. */
  target?: string;
  /** An icon before the text. */
  icon?: number;
  /** For a button that is one of several options. */
  isChecked?: boolean;
  onPress?: () => void;
  /** Shows a spinner and ignores presses while its action is running. */
  isBusy?: boolean;
  /** Less high than usual. */
  minHeight?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

function coloursOf({ isActive, disable, isTransparent }: Look) {
  if (isActive) return { fill: theme.btn_bg, label: theme.btn_text };
  if (disable) return { fill: theme.btn_disabled, label: theme.btn_disabled_text };
  return { fill: isTransparent ? theme.app_background : theme.btn_text, label: theme.btn_bg };
}

export function PrimaryButton({ isPossible, ...others }: Props) {
  const props = isPossible === undefined ? others : { ...others, isActive: isPossible, disable: !isPossible };
  const {
    text,
    target,
    icon,
    isChecked,
    onPress,
    isBusy,
    disable,
    minHeight,
    style,
    textStyle,
    testID = 'brsd_primary_button',
  } = props;
  const { fill, label } = coloursOf(props);
  const box = { backgroundColor: fill, borderColor: disable ? theme.btn_disabled : theme.btn_border };
  return (
    <Pressable
      testID={`brsd_button_${testID}`}
      role={isChecked === undefined ? 'button' : 'radio'}
      aria-label={target && `${text} ${target}`}
      aria-checked={isChecked}
      aria-disabled={disable}
      aria-busy={isBusy}
      hitSlop={4}
      onPress={isBusy || isPossible === false ? undefined : onPress}
      style={[styles.button, !!icon && styles.row, minHeight && styles.low, box, style]}
    >
      {icon && <Icon source={icon} color={label} style={[styles.icon, isBusy && styles.hidden]} />}
      <BodyText_12B
        testID={testID}
        style={[styles.label, { color: label }, textStyle, isBusy && styles.hidden]}
      >
        {text}
      </BodyText_12B>
      {isBusy && <ButtonSpinner color={label} style={styles.busy} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    paddingVertical: ofHeight(2),
    paddingHorizontal: ofWidth(3),
    borderWidth: 1,
    borderRadius: 4,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 16, height: 16 },
  low: { paddingVertical: ofHeight(1.2) },
  label: { textAlign: 'center' },
  hidden: { opacity: 0 },
  busy: { position: 'absolute', inset: 0 },
});
