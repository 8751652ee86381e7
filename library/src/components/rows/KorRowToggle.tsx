import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { SwitchMark } from '../SwitchMark';

interface Props {
  label: string;
  togglePress: (isOn: boolean) => void;
  /** The initial state of the switch. */
  bioEnable?: boolean;
  /** The switch always shows `bioEnable`: the change that a press starts can fail, or be made in the phone's settings. */
  fromSettings?: boolean;
  isFromAppiontment?: boolean;
  testID?: string;
}

/** A row with an on/off switch. */
export function KorRowToggle({
  label,
  togglePress,
  bioEnable = false,
  fromSettings,
  isFromAppiontment,
  testID,
}: Props) {
  const [value, setValue] = useState(bioEnable);
  const isOn = fromSettings ? bioEnable : value;
  function toggle() {
    setValue(!value);
    togglePress(!value);
  }
  return (
    <View testID={testID} style={[styles.row, isFromAppiontment && styles.inset]}>
      <BodyText_13 testID="brsd_korrowtoggle_label" style={styles.label}>
        {label}
      </BodyText_13>
      <Pressable role="switch" aria-label={label} aria-checked={isOn} onPress={toggle} style={styles.touch}>
        <SwitchMark testID="brsd_korrowtoggle_righticon_" isOn={isOn} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ofHeight(6),
    paddingHorizontal: GUTTER,
    backgroundColor: theme.white,
  },
  inset: { paddingHorizontal: ofWidth(6.4) },
  label: { flex: 1, paddingVertical: ofHeight(1), color: theme.primary },
  touch: { alignSelf: 'stretch', minWidth: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
