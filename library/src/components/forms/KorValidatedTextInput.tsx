import { type ComponentProps, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { toWesternDigits } from '../../domain/validation';
import { Image } from '../../platform/Image';
import { ofWidth } from '../../theme/sizes';
import { ClearButton } from './ClearButton';
import { TextField } from './TextField';

const validIcon: number = require('../../../assets/images/validInputForm/valid.png');
const clearIcon: number = require('../../../assets/images/inputinvalid/input-invalid.png');

const keyboards = {
  email: { keyboardType: 'email-address', autoComplete: 'email', autoCorrect: false },
  fullname: { autoComplete: 'name', autoCorrect: false },
  mobile_no: { keyboardType: 'number-pad', autoComplete: 'tel-national' },
} as const;

interface Props extends Omit<ComponentProps<typeof TextField>, 'end'> {
  type?: keyof typeof keyboards;
  /** A good e-mail address gets a tick. */
  isValid?: boolean;
}

/** A text field for what the shop asks most: its keyboard, and for an e-mail address a cross that empties it. */
export function KorValidatedTextInput({ type, isValid, onChangeText, ref, ...field }: Props) {
  const { value, editable = true } = field;
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!);

  function clear() {
    onChangeText?.('');
    input.current?.focus();
  }

  const mark = isValid ? (
    <Image source={validIcon} style={styles.mark} />
  ) : (
    <ClearButton onPress={clear}>
      <Image source={clearIcon} style={styles.mark} />
    </ClearButton>
  );
  return (
    <TextField
      {...(type && keyboards[type])}
      {...field}
      ref={input}
      end={type === 'email' && !!value && editable && mark}
      onChangeText={(text) => onChangeText?.(type === 'mobile_no' ? toWesternDigits(text) : text)}
    />
  );
}

const styles = StyleSheet.create({ mark: { width: ofWidth(6), height: ofWidth(6) } });
