import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import emptyBox from '../../../assets/images/checbox_unchecked/checbox.png';
import tickedBox from '../../../assets/images/checkboxactive/checkbox-active.png';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { RadioMark } from '../RadioMark';
import { KorCheckBoxStyle, type Look } from './KorCheckBoxStyle';

interface Props extends Look {
  label: string;
  onPress: () => void;
  /** Drawn as a radio button. */
  isRadio?: boolean;
  /** Replaces the usual image of the box or circle: pass the ticked or the empty one. */
  sourceImage?: number;
  /** Shown before the label. */
  picture?: ReactNode;
  /** Shown after the label. */
  children?: ReactNode;
  testID?: string;
}

/** A checkbox or radio button with a label. */
export function KorCheckBox({
  label,
  checked,
  isRadio,
  sourceImage,
  isFromRegister,
  onPress,
  picture,
  children,
  testID,
}: Props) {
  const mark = { testID: testID && `${testID}_checkbox`, style: KorCheckBoxStyle.CheckboxImage };
  return (
    <Pressable
      role={isRadio ? 'radio' : 'checkbox'}
      aria-checked={checked}
      onPress={onPress}
      style={[
        styles.row,
        !isFromRegister && styles.inset,
        KorCheckBoxStyle.MainView({ checked, isFromRegister }),
      ]}
    >
      {isRadio && !sourceImage ? (
        <RadioMark isSelected={checked} {...mark} />
      ) : (
        <Icon source={sourceImage ?? (checked ? tickedBox : emptyBox)} {...mark} />
      )}
      <View style={styles.label}>
        {picture}
        <BodyText_13 testID={testID} style={[styles.text, isFromRegister && styles.registerText]}>
          {label}
        </BodyText_13>
        {children}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ofWidth(4), minHeight: ofHeight(8) },
  inset: { paddingHorizontal: GUTTER },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ofWidth(2.5) },
  text: { flexShrink: 1, color: theme.primary },
  registerText: { color: theme.subheader },
});
