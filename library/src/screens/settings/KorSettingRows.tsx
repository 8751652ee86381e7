import { StyleSheet, View } from 'react-native';
import arrowRightIcon from '../../../assets/images/arrow-right/arrow-right-blue.png';
import { Icon } from '../../components/Icon';
import { OptionalPressable } from '../../components/OptionalPressable';
import { isRTL } from '../../platform/direction';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13 } from '../../theme/text';

interface Props {
  rowText: string;
  /** The current value of the setting. */
  settingText?: string;
  onPress?: () => void;
  testID: string;
}

/** A row of the settings. With `onPress` it opens another page. */
export function KorSettingRows({ rowText, settingText, onPress, testID }: Props) {
  return (
    <OptionalPressable
      testID={`${testID}ItemButton`}
      role={onPress && 'button'}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <BodyText_13 testID={testID} style={styles.label}>
          {rowText}
        </BodyText_13>
        {settingText && (
          <BodyText_12 testID={`${testID}setting`} style={styles.value}>
            {settingText}
          </BodyText_12>
        )}
      </View>
      {onPress && <Icon source={arrowRightIcon} isMirrored={isRTL} style={styles.icon} />}
    </OptionalPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ofHeight(6),
    paddingHorizontal: GUTTER,
    paddingVertical: ofHeight(1),
    backgroundColor: theme.white,
  },
  texts: { flex: 1, gap: 2 },
  label: { color: theme.primary },
  value: { color: theme.gray },
  icon: { width: ofWidth(4), height: ofWidth(4) },
});
