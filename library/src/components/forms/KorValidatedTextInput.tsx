import { type ComponentProps, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import clearIcon from '../../../assets/images/inputinvalid/input-invalid.png';
import validIcon from '../../../assets/images/validInputForm/valid.png';
import { typedMobileNumber, type NumberFormat } from '../../domain/mobileNumbers';
import { digitsOf } from '../../domain/validation';
import { Image } from '../../platform/Image';
import { useAppSelector } from '../../state/hooks';
import { getMarketConfig } from '../../state/market';
import { ofWidth } from '../../theme/sizes';
import { ClearButton } from './ClearButton';
import { GroupedField } from './GroupedField';
import { TextField } from './TextField';

const keyboards = {
  email: { keyboardType: 'email-address', autoComplete: 'email' },
  fullname: { autoComplete: 'name' },
  mobile_no: { keyboardType: 'number-pad', autoComplete: 'tel-national' },
  otp: { keyboardType: 'number-pad', autoComplete: 'one-time-code', maxLength: 6 },
  orvi_card: { keyboardType: 'number-pad', autoComplete: 'off', maxLength: 19 },
} as const;

interface Props extends Omit<ComponentProps<typeof TextField>, 'end'> {
  type?: keyof typeof keyboards;
  /** Shows a tick beside a valid e-mail address. */
  isValid?: boolean;
  /** The market of a mobile number, if not the selected one. */
  market?: NumberFormat;
}

/** Removes what keyboards, the clipboard and the phone's own suggestions add to a value. */
function cleaned(text: string, type: Props['type'], market?: NumberFormat) {
  if (type === 'email') return text.replace(/\s/g, '');
  if (type === 'otp') return digitsOf(text);
  if (type === 'fullname') return text.replace(/[‘’]/g, "'"); // An iPhone types these for an apostrophe.
  return type === 'mobile_no' && market ? typedMobileNumber(text, market) : text;
}

/** A text field with the keyboard for its type. An e-mail address can be cleared with a cross. */
export function KorValidatedTextInput({ type, isValid, market, onChangeText, ref, ...field }: Props) {
  const { value, editable = true } = field;
  const selectedMarket = useAppSelector(getMarketConfig);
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
  const Field = type === 'orvi_card' ? GroupedField : TextField;
  return (
    <Field
      {...(type && keyboards[type])}
      {...field}
      ref={input}
      end={type === 'email' && !!value && editable && mark}
      onChangeText={(text) => onChangeText?.(cleaned(text, type, market ?? selectedMarket))}
    />
  );
}

const styles = StyleSheet.create({ mark: { width: ofWidth(6), height: ofWidth(6) } });
