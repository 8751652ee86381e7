import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n';
import { skippedByTab } from '../../platform/accessibility';
import { Pressable } from '../../platform/Pressable';

/** The button in a text field that clears the field. `children` is its icon. The Tab key skips the button. */
export const ClearButton = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Pressable
    {...skippedByTab}
    role="button"
    aria-label={t('clear')}
    hitSlop={12}
    onPress={onPress}
    style={styles.button}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
});
