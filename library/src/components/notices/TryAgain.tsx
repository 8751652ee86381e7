import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n';
import { lightTheme as theme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { BodyText_14 } from '../../theme/text';
import { PrimaryButton } from '../buttons/PrimaryButton';

/** Stands for what could not be loaded. */
export function TryAgain({ onPress }: { onPress: () => void }) {
  return (
    <View role="alert" style={styles.place}>
      <BodyText_14 style={styles.message}>{t('something_went_wrong')}</BodyText_14>
      <PrimaryButton text={t('try_again')} isTransparent onPress={onPress} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: ofHeight(30), alignItems: 'center', justifyContent: 'center', gap: 16 },
  message: { textAlign: 'center', color: theme.subheader },
  button: { width: ofWidth(44) },
});
