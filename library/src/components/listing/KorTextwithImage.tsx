import { StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { Icon } from '../Icon';
import { SLPImages } from './SLPImages';

interface Props {
  label?: string;
  image?: number;
  disabled?: boolean;
  onPress: () => void;
  /** The suffix of the test identifiers. */
  accessibilityLabel?: string;
}

/** A text button with an icon, by default the one that opens the filters of a list. */
export function KorTextwithImage({
  label = t('filter_sort'),
  image = SLPImages.filterIcon,
  disabled,
  onPress,
  accessibilityLabel = 'testID',
}: Props) {
  return (
    <Pressable
      testID={`brsd_TouchableOpacity_${accessibilityLabel}`}
      role="button"
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.control, disabled && styles.dim]}
    >
      <BodyText_14 isBold testID={`brsd_TextWithImage_${accessibilityLabel}`} style={styles.label}>
        {label}
      </BodyText_14>
      <Icon source={image} style={styles.icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', gap: 8, height: ofWidth(10.67) },
  dim: { opacity: 0.5 },
  label: { color: theme.primary },
  icon: { width: ofWidth(5), height: ofWidth(5) },
});
