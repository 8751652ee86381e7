import type { ComponentProps, PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from './PrimaryButton';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER } from '../../theme/sizes';

/** The main button at the bottom of a page. It stays visible when the page is scrolled. */
export const FootButton = ({
  children,
  ...button
}: PropsWithChildren<ComponentProps<typeof PrimaryButton>>) => (
  <View style={styles.foot}>
    <PrimaryButton isActive {...button} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  foot: {
    padding: GUTTER,
    borderTopWidth: 1,
    borderTopColor: theme.price_border,
    backgroundColor: theme.white,
  },
});
