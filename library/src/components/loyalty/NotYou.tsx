import { StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { Pressable } from '../../platform/Pressable';
import { reportFault } from '../../platform/failures';
import { showToast } from '../../platform/toast';
import { removeCartCard } from '../../services/loyalty/cartCard';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { BodyText_16 } from '../../theme/text';

/** The button with which a guest removes a loyalty card that isn't theirs. */
export const NotYou = () => (
  <Pressable
    role="button"
    onPress={() =>
      void removeCartCard().catch((failure) => {
        reportFault(failure);
        showToast(t('something_went_wrong'));
      })
    }
    style={styles.button}
  >
    <BodyText_16 style={styles.text}>{t('not_you')}</BodyText_16>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', justifyContent: 'center', minHeight: 44 },
  text: { fontFamily: fontsOrvi.OrviLight, textDecorationLine: 'underline', color: theme.white },
});
