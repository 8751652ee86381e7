import { type ComponentProps, useRef, useState } from 'react';
import { ScrollView, type StyleProp, type View, type ViewStyle } from 'react-native';
import chevronDownIcon from '../../../assets/images/chevronDown/chevronDown.png';
import tickIcon from '../../../assets/images/tick/tick.png';
import { IS_IOS } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { Sheet } from '../Sheet';
import { WheelSheet } from './WheelSheet';

export interface Option<Value> {
  label: string;
  value: Value;
}

interface Look {
  isHighlighted?: boolean;
  /** The border shows whether something is chosen. */
  isFromContactUs?: boolean;
  isSelected?: boolean;
}

interface Props<Value> extends Look {
  /** The title of the list, and the name for screen readers. */
  title: string;
  data: Option<Value>[];
  /** Shown in the box: the label of the chosen option, or a prompt. */
  placeholder: string;
  onItemSelected: (value: Value) => void;
  /** The chosen value, if the box shows something other than its label. */
  chosen?: Value;
  disabled?: boolean;
  /** An iPhone shows a wheel in place of the list. */
  hasWheel?: boolean;
  dropDownStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

function borderOf({ isHighlighted, isFromContactUs, isSelected }: Look) {
  if (isHighlighted) return theme.alert;
  return isFromContactUs && !isSelected ? theme.btn_brd : theme.InputBorderActive;
}

export function KorDropDown<Value>({
  title,
  data,
  placeholder,
  onItemSelected,
  chosen,
  disabled,
  hasWheel,
  dropDownStyle,
  testID = 'bsrd_dropdown',
  ...look
}: Props<Value>) {
  const [isOpen, setOpen] = useState(false);
  const current = useRef<View>(null);
  const place = data.findIndex(({ label, value }) =>
    chosen === undefined ? label === placeholder : value === chosen,
  );
  function choose({ value }: Option<Value>) {
    setOpen(false);
    onItemSelected(value);
  }
  return (
    <>
      <Pressable
        testID={testID}
        role="button"
        aria-label={`${title} ${placeholder}`}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={[styles.box, { borderColor: borderOf(look) }, disabled && styles.quiet, dropDownStyle]}
      >
        <BodyText_14 numberOfLines={1} style={[styles.text, disabled && styles.disabled]}>
          {placeholder}
        </BodyText_14>
        <Icon
          source={chevronDownIcon}
          color={disabled ? theme.btn_disabled : theme.primary}
          style={styles.arrow}
        />
      </Pressable>
      {isOpen && hasWheel && IS_IOS && (
        <WheelSheet
          title={title}
          options={data}
          current={place}
          onChoose={choose}
          onClose={() => setOpen(false)}
        />
      )}
      {isOpen && !(hasWheel && IS_IOS) && (
        <Sheet title={title} onClose={() => setOpen(false)} onShow={() => current.current?.focus()}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            role="radiogroup"
            aria-label={title}
            contentOffset={{ x: 0, y: Math.max(place - 2, 0) * ROW }}
          >
            {data.map((option, index) => (
              <Pressable
                key={index}
                ref={index === Math.max(place, 0) ? current : undefined}
                role="radio"
                aria-checked={index === place}
                onPress={() => choose(option)}
                style={[styles.option, index === place && styles.current]}
              >
                <BodyText_14 numberOfLines={1} style={styles.optionText}>
                  {option.label}
                </BodyText_14>
                {index === place && <Icon source={tickIcon} style={styles.arrow} />}
              </Pressable>
            ))}
          </ScrollView>
        </Sheet>
      )}
    </>
  );
}

/** A `KorDropDown` with a pale border that never changes its colour. */
export function KorQuantityDropDown<Value>(props: ComponentProps<typeof KorDropDown<Value>>) {
  return <KorDropDown {...props} dropDownStyle={[styles.quiet, props.dropDownStyle]} />;
}

const ROW = 48;

const styles = styleSet('KorDropDownStyles', {
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: ofWidth(20),
    minHeight: 44,
    paddingHorizontal: ofWidth(3),
    borderWidth: 1,
    backgroundColor: theme.white,
  },
  quiet: { borderColor: theme.btn_disabled },
  text: { flex: 1, color: theme.secondary },
  disabled: { color: theme.grey },
  arrow: { width: ofWidth(5), height: ofWidth(5) },
  option: { flexDirection: 'row', alignItems: 'center', height: ROW, paddingHorizontal: ofWidth(6) },
  optionText: { flex: 1, color: theme.secondary },
  current: { backgroundColor: theme.selectionBox },
});
