import { type ComponentProps, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Image, StyleSheet, type TextInput } from 'react-native';
import { isEmail, isFullName, isMobileNumber, toWesternDigits } from '../../domain/validation';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { getMarketConfig } from '../../state/market';
import { ofWidth } from '../../theme/sizes';
import { TextField } from './TextField';

const validIcon: number = require('../../../assets/images/validInputForm/valid.png');
const clearIcon: number = require('../../../assets/images/inputinvalid/input-invalid.png');

const types = {
  email: {
    isValid: isEmail,
    error: 'please_enter_a_valid_email',
    keyboard: { keyboardType: 'email-address', autoComplete: 'email', autoCorrect: false },
  },
  fullname: {
    isValid: isFullName,
    error: 'please_provide_valid_full_name',
    keyboard: { autoComplete: 'name', autoCorrect: false },
  },
  mobile_no: {
    isValid: (text: string) => isMobileNumber(text, getMarketConfig()),
    error: 'please_enter_your_valid_mobile_number',
    keyboard: { keyboardType: 'number-pad', autoComplete: 'tel-national' },
  },
} as const;

const TAKEN = 'the_email_address_email_is_not_valid';
const UNKNOWN = 'user_not_register';

interface Verdict {
  /** What was checked. */
  text?: string;
  isValid: boolean;
  error?: string;
}

const unchecked: Verdict = { isValid: false };

interface Props extends Omit<ComponentProps<typeof TextField>, 'error' | 'end' | 'onChangeText'> {
  /** Without one, any text is good. */
  type?: keyof typeof types;
  /** Hears of every check: a mobile number's while it is typed, the others' when the shopper leaves the field. */
  validateState?: (state: { value: string; isValid: boolean }) => void;
  /** Turned on, it has the text checked once. */
  validateManually?: boolean;
  /** What the back end knows of the address. Turned on, the field refuses a good address. */
  isEmailregistered?: boolean;
  isEmailNotregistered?: boolean;
}

/** A field that knows a valid e-mail address, full name or mobile number of the market. */
export function KorValidatedTextInput({
  type,
  value: given = '',
  validateState,
  validateManually,
  isEmailregistered,
  isEmailNotregistered,
  editable = true,
  onBlur,
  ref,
  ...field
}: Props) {
  const [value, setValue] = useState(given);
  const [verdict, setVerdict] = useState<Verdict>(unchecked);
  const input = useRef<TextInput>(null);
  const lastCheck = useRef(0);
  useImperativeHandle(ref, () => input.current!);

  const refusal = isEmailregistered ? TAKEN : isEmailNotregistered ? UNKNOWN : undefined;
  const [host, setHost] = useState<{ given: string; refusal?: string }>({ given });
  if (host.given !== given || host.refusal !== refusal) {
    setHost({ given, refusal });
    // A form that hands back what it was told must not undo what has been typed since.
    if (host.given !== given && given !== verdict.text) {
      setValue(given);
      setVerdict(unchecked);
    }
    if (refusal && host.refusal !== refusal && !verdict.error)
      setVerdict({ text: value, isValid: false, error: t(refusal, { email: value }) });
  }

  async function check(text: string) {
    if (!type) return;
    const thisCheck = ++lastCheck.current;
    const isValid = await types[type].isValid(text);
    if (thisCheck !== lastCheck.current) return;
    setVerdict({ text, isValid, error: isValid ? undefined : t(types[type].error) });
    validateState?.({ value: text, isValid });
  }

  function change(text: string) {
    setValue(text);
    lastCheck.current++;
    if (!text) setVerdict(unchecked);
    else if (type === 'mobile_no') void check(text);
  }

  const checkNow = useEffectEvent(() => void check(value));
  useEffect(() => {
    if (validateManually) checkNow();
  }, [validateManually]);

  const mark = verdict.isValid ? (
    <Image source={validIcon} style={styles.mark} />
  ) : (
    <Pressable
      role="button"
      aria-label={t('clear')}
      hitSlop={12}
      onPress={() => {
        change('');
        input.current?.focus();
      }}
    >
      <Image source={clearIcon} style={styles.mark} />
    </Pressable>
  );
  return (
    <TextField
      {...(type && types[type].keyboard)}
      {...field}
      ref={input}
      value={value}
      error={verdict.error}
      editable={editable}
      end={type === 'email' && value !== '' && editable && mark}
      onChangeText={(text) => change(type === 'mobile_no' ? toWesternDigits(text) : text)}
      onBlur={(event) => {
        void check(value);
        onBlur?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({ mark: { width: ofWidth(6), height: ofWidth(6), resizeMode: 'contain' } });
