import { StyleSheet } from 'react-native';
import arrowUpIcon from '../../../assets/images/back-to-top/1-foundation-icon-small-arrow-left-copy-2.png';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { Icon } from '../Icon';

/** A floating button that scrolls a long page to the top. */
export function KorBackToTop({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={t('back_to_top')}
      hitSlop={5}
      onPress={onPress}
      style={styles.button}
    >
      <Icon testID="brsd_korbacktotop_image" source={arrowUpIcon} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 20,
    end: 0,
    padding: ofWidth(2.67),
    backgroundColor: theme.light_blue,
  },
  arrow: { width: ofWidth(3.67), height: ofWidth(3.67) },
});
