import { StyleSheet, View } from 'react-native';
import { t, type Language } from '../../i18n';
import { retryFailed } from '../../platform/retry';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { useReconnect } from '../useReconnect';
import { AlertText } from './AlertText';

interface Props {
  message?: string;
  onPress?: () => void;
  /** The language of the page, if it isn't the app's. */
  language?: Language;
}

/**
 * Shown in place of content that could not be loaded or rendered. A press retries everything that has failed. `onPress` is
 * also called when the phone is online again.
 */
export function TryAgain({
  onPress,
  language,
  message = t('something_went_wrong', { locale: language }),
}: Props) {
  useReconnect(onPress);
  function press() {
    retryFailed();
    onPress?.();
  }
  return (
    <View style={styles.place}>
      <AlertText Size={BodyText_14} text={message} style={styles.message} />
      <PrimaryButton
        text={t('try_again', { locale: language })}
        isTransparent
        onPress={press}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: ofHeight(30), alignItems: 'center', justifyContent: 'center', gap: 16 },
  message: { textAlign: 'center', color: theme.subheader },
  button: { width: ofWidth(44) },
});
