import { type ComponentProps, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { useFocusEffect } from '../../navigation';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_16 } from '../../theme/text';
import { Icon } from '../../components/Icon';
import { boxStyleFor, FieldFrame } from '../../components/forms/TextField';

interface Props extends Pick<ComponentProps<typeof FieldFrame>, 'mandatory' | 'error' | 'ref'> {
  title: string;
  /** The label of the chosen value. */
  value?: string;
  /** Shown while nothing is chosen. */
  placeholder: string;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

/** A field whose value is chosen on a page of its own. */
export function ChoiceField({
  title,
  mandatory,
  error,
  value,
  placeholder,
  disabled,
  onPress,
  ref,
  testID,
}: Props) {
  const isWrong = error !== undefined;
  const box = useRef<View>(null);

  // Gives the keyboard focus back to the field when the shopper returns from the page with the choices.
  const isAway = useRef(false);
  useFocusEffect(() => {
    if (isAway.current) box.current?.focus();
    isAway.current = false;
  });
  function open() {
    isAway.current = true;
    onPress();
  }

  return (
    <FieldFrame ref={ref} title={title} mandatory={mandatory} error={error} editable={!disabled}>
      <Pressable
        ref={box}
        testID={testID}
        role="button"
        aria-label={`${title} ${value ?? placeholder}`}
        disabled={disabled}
        onPress={open}
        style={boxStyleFor(isWrong, Boolean(value))}
      >
        <BodyText_16
          numberOfLines={1}
          style={[styles.text, !value && styles.placeholder, isWrong && styles.wrong]}
        >
          {value ?? placeholder}
        </BodyText_16>
        <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.arrow} />
      </Pressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1, color: theme.subheader },
  placeholder: { color: theme.light_gray },
  wrong: { color: theme.alert },
  arrow: { width: 20, height: 20 },
});
