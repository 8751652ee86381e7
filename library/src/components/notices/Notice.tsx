import { StyleSheet, View } from 'react-native';
import tickIcon from '../../../assets/images/tick/tick.png';
import warningIcon from '../../../assets/images/warning/warning.png';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_13 } from '../../theme/text';
import { Icon } from '../Icon';
import { AlertText } from './AlertText';

export interface NoticeProps {
  message: string;
  /** For a success instead of an error. */
  isvalid?: boolean;
  /** Replaces the icon of the success or the error. */
  sourceLeft?: number;
  /** An icon at the end. */
  sourceRight?: number;
  backgroundColor?: string;
  /** Makes the whole message a button. */
  onErrorInfoOnPress?: () => void;
  clickText?: string;
  onPressRightText?: () => void;
  testID?: string;
}

/** A success or error message in the page. It stays until the page removes it. */
export function Notice({
  message,
  isvalid,
  sourceLeft = isvalid ? tickIcon : warningIcon,
  sourceRight,
  backgroundColor = isvalid ? theme.valid : theme.invalid,
  onErrorInfoOnPress,
  clickText,
  onPressRightText,
  testID,
}: NoticeProps) {
  const bar = (
    <View testID={testID} style={[styles.bar, { backgroundColor }]}>
      <Icon source={sourceLeft} color={theme.btn_text} style={styles.icon} />
      <AlertText
        Size={BodyText_13}
        text={message}
        testID="brsd_korgenericerror_title_text"
        style={styles.message}
      />
      {clickText && (
        <Pressable role="button" hitSlop={12} onPress={onPressRightText}>
          <BodyText_13 testID="brsd_korgenericerror_click_text" style={styles.click}>
            {clickText}
          </BodyText_13>
        </Pressable>
      )}
      {sourceRight && <Icon source={sourceRight} color={theme.white} style={styles.icon} />}
    </View>
  );
  return onErrorInfoOnPress ? (
    <Pressable role="button" onPress={onErrorInfoOnPress}>
      {bar}
    </Pressable>
  ) : (
    bar
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ofWidth(3),
    minHeight: ofWidth(12),
    paddingHorizontal: ofWidth(3),
    paddingVertical: ofWidth(2),
  },
  icon: { width: ofWidth(7), height: ofWidth(7) },
  message: { flex: 1, color: theme.btn_text },
  click: { color: theme.white },
});
