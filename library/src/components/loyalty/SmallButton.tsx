import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { PrimaryButton } from '../buttons/PrimaryButton';

/** The button beside a field of a loyalty form. */
export const SmallButton = (
  props: Pick<ComponentProps<typeof PrimaryButton>, 'text' | 'onPress' | 'isBusy' | 'testID'>,
) => <PrimaryButton {...props} minHeight style={styles.button} textStyle={styles.text} />;

const styles = StyleSheet.create({
  button: { minWidth: ofWidth(26), borderColor: theme.orviPurpleMedium },
  text: { fontFamily: fontsOrvi.OrviBold, color: theme.orviPurpleMedium },
});
