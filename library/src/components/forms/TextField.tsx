import { type ComponentProps, type PropsWithChildren, type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_11, BodyText_13, InputText_16 } from '../../theme/text';
import { AlertText } from '../notices/AlertText';
import { type Reachable, useReachable } from './useReachable';

interface FrameProps {
  title?: string;
  mandatory?: boolean;
  /** Shown under the box. An empty text only colours the box, for an error that is explained elsewhere. */
  error?: string;
  /** Screen readers don't speak the error when it appears. */
  isErrorSilent?: boolean;
  editable?: boolean;
  /** Only for a field in which nothing is typed, such as a choice of stars: a form can scroll to it. */
  ref?: Ref<Reachable>;
}

export const FieldTitle = ({ title, mandatory }: Pick<FrameProps, 'title' | 'mandatory'>) => (
  <View style={styles.heading}>
    <BodyText_13 style={styles.title}>{title}</BodyText_13>
    {mandatory && <BodyText_11 style={styles.alert}>*</BodyText_11>}
  </View>
);

/** The label and the error around the box of a field. */
export function FieldFrame({
  title,
  mandatory,
  error,
  isErrorSilent,
  editable = true,
  ref,
  children,
}: PropsWithChildren<FrameProps>) {
  const frame = useReachable(ref);
  return (
    <View ref={frame} style={!editable && styles.faded}>
      {title && <FieldTitle title={title} mandatory={mandatory} />}
      {children}
      {isErrorSilent ? (
        !!error && <BodyText_11 style={styles.error}>{error}</BodyText_11>
      ) : (
        <AlertText
          Size={BodyText_11}
          text={error}
          spoken={title ? `${title}: ${error}` : error}
          style={styles.error}
        />
      )}
    </View>
  );
}

interface Props extends Omit<FrameProps, 'ref' | 'isErrorSilent'>, ComponentProps<typeof InputText_16> {
  /** The error appears at the first character. Screen readers speak it when the shopper leaves the field. */
  isCheckedAtOnce?: boolean;
  /** Shown in the box, before and after the text. */
  start?: ReactNode;
  end?: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
}

function borderOf(isWrong: boolean, hasText: boolean, isFocused: boolean) {
  if (isWrong) return theme.alert;
  if (hasText) return theme.InputBorderActive;
  return isFocused ? theme.InputBorderFocus : theme.InputBorderUnFocus;
}

/** The style of the box, also for fields that aren't text fields. */
export const boxStyleFor = (isWrong: boolean, hasText: boolean, isFocused = false) => [
  styles.box,
  { borderColor: borderOf(isWrong, hasText, isFocused) },
];

/** The text field of all forms. The caller validates the value. */
export function TextField({
  title,
  mandatory,
  error,
  isCheckedAtOnce,
  start,
  end,
  value,
  maxLength,
  editable = true,
  readOnly,
  multiline,
  onFocus,
  onBlur,
  boxStyle,
  style,
  returnKeyType,
  ref,
  ...input
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const isWrong = error !== undefined;
  return (
    <FieldFrame
      title={title}
      mandatory={mandatory}
      error={error}
      isErrorSilent={isCheckedAtOnce && isFocused}
      editable={editable}
    >
      <View style={[boxStyleFor(isWrong, Boolean(value), isFocused), multiline && styles.high, boxStyle]}>
        {start}
        <InputText_16
          aria-label={title || input.placeholder}
          aria-required={mandatory}
          aria-invalid={isWrong}
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          ref={editable ? ref : undefined} // A form skips a field that can't be changed.
          value={value}
          // In an iPhone's field that is longer than its limit, the shopper couldn't even delete.
          maxLength={maxLength && Math.max(maxLength, value?.length ?? 0)}
          editable={editable && !readOnly} // On phones `readOnly={false}` makes any field editable.
          multiline={multiline}
          returnKeyType={multiline ? undefined : returnKeyType} // In a multiline field the key begins a new line.
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, multiline && styles.fromTop, isWrong && styles.alert, style]}
        />
        {end}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.4 },
  heading: { flexDirection: 'row', gap: 2, marginBottom: ofHeight(1.1) },
  title: { color: theme.primary },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ofHeight(7),
    paddingHorizontal: ofWidth(3),
    borderWidth: 1,
    backgroundColor: theme.InputBg,
  },
  high: { height: ofHeight(10.3) },
  input: { flex: 1, minWidth: 0, height: '100%', color: theme.subheader },
  fromTop: { paddingVertical: ofHeight(1), textAlignVertical: 'top' },
  error: { marginTop: ofHeight(0.5), color: theme.alert },
  alert: { color: theme.alert },
});
