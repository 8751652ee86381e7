import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import minusIcon from '../../../assets/images/counter/minus.png';
import plusIcon from '../../../assets/images/counter/plus.png';
import { bounded, type Counting, countOf, rounded, formatCount } from '../../domain/product/counter';
import { t } from '../../i18n';
import { announce } from '../../platform/accessibility';
import { isRTL } from '../../platform/direction';
import { Pressable } from '../../platform/Pressable';
import { fontResize } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13, InputText_14 } from '../../theme/text';
import { Icon } from '../../components/Icon';

interface Props extends Partial<Counting> {
  value?: number;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
  buttonLeftDisabled?: boolean;
  buttonRightDisabled?: boolean;
  /** The number can be typed. */
  editable?: boolean;
  onChange?: (value: number) => void;
  /** Called when the value reaches or would exceed a limit. */
  onMin?: (min: number) => void;
  onMax?: (max: number) => void;
  onIncrease?: (value: number) => void;
  onDecrease?: (value: number) => void;
  onSubmit?: (value: number) => void;
  /** Rendered before and after the number. */
  prepend?: ReactNode;
  append?: ReactNode;
}

interface ButtonProps {
  name: string;
  icon: number;
  iconID: string;
  disabled: boolean;
  testID?: string;
  onPress: () => void;
}

function Button({ name, icon, iconID, disabled, testID, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={name}
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      style={styles.button}
    >
      <Icon
        testID={iconID}
        source={icon}
        color={disabled ? theme.btn_disabled_counter : theme.btn_bg}
        style={styles.icon}
      />
    </Pressable>
  );
}

/** A number input with a minus and a plus button. */
export function KorCounter({
  value = 0,
  min = 0,
  max = 999,
  step = 1,
  precision = 0,
  separator = '.',
  disabled = false,
  buttonLeftDisabled = false,
  buttonRightDisabled = false,
  editable,
  onChange,
  onMin,
  onMax,
  onIncrease,
  onDecrease,
  onSubmit,
  prepend,
  append,
}: Props) {
  const counting = { precision, separator };
  const [given, setGiven] = useState(value);
  const [count, setCount] = useState(value);
  /** The text as it was typed. It is shown while it has the value of the number, so that "5." can become "5.25". */
  const [typed, setTyped] = useState('');
  if (value !== given) {
    setGiven(value);
    setCount(value);
  }

  function change(wanted: number) {
    const { count: next, reached } = bounded(wanted, min, max);
    if (reached === 'min') onMin?.(min);
    if (reached === 'max') onMax?.(max);
    setCount(next);
    if (next !== count) onChange?.(next);
  }

  function move(by: number, onMove?: (value: number) => void) {
    const wanted = rounded(count + by, precision);
    const { count: next } = bounded(wanted, min, max);
    onMove?.(next);
    announce(formatCount(next, counting));
    change(wanted);
  }

  function type(text: string) {
    setTyped(text.replace(/^0+(?=\d)/, ''));
    change(countOf(text, counting));
  }

  const by = precision ? step : Math.max(Math.trunc(step), 1);
  const number = formatCount(count, counting);
  return (
    <View role="group" style={styles.counter}>
      <Button
        name={t('one_less')}
        icon={minusIcon}
        iconID="brsd_korcounter_minus_image"
        disabled={disabled || buttonLeftDisabled}
        testID="brsd_korcounter_buttontouchablehighlight"
        onPress={() => move(-by, onDecrease)}
      />
      {prepend}
      <View style={styles.field}>
        {editable && !disabled ? (
          <InputText_14
            testID="brsd_korcounter_quantity"
            aria-label={t('qty')}
            value={typed && countOf(typed, counting) === count ? typed : number}
            inputMode={precision ? 'decimal' : 'numeric'}
            onChangeText={type}
            onBlur={() => setTyped('')}
            onSubmitEditing={({ nativeEvent }) => onSubmit?.(countOf(nativeEvent.text, counting))}
            style={styles.number}
          />
        ) : (
          <BodyText_13 testID="brsd_korcounter_quantity" aria-live="polite" style={styles.number}>
            {number}
          </BodyText_13>
        )}
      </View>
      {append}
      <Button
        name={t('one_more')}
        icon={plusIcon}
        iconID="brsd_korcounter_add_image"
        disabled={disabled || buttonRightDisabled}
        onPress={() => move(by, onIncrease)}
      />
    </View>
  );
}

const WIDTH = ofWidth(13.87);

const styles = StyleSheet.create({
  // The minus button is on the left in both languages.
  counter: {
    flexDirection: isRTL ? 'row-reverse' : 'row',
    alignSelf: 'center',
    height: ofWidth(11.7),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: theme.price_border,
    backgroundColor: theme.white,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: WIDTH },
  icon: { width: ofWidth(6.13), height: ofWidth(6.13) },
  field: {
    justifyContent: 'center',
    borderStartWidth: 1,
    borderEndWidth: 1,
    borderColor: theme.price_border,
  },
  number: { width: WIDTH, fontSize: fontResize(13), textAlign: 'center', color: theme.grey_1 },
});
