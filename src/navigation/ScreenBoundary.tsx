import { t } from 'brisalde/i18n';
import { Pressable } from 'brisalde/platform/Pressable';
import { restartApp } from 'brisalde/platform/restart';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { BodyText_14, BodyText_14B } from 'brisalde/theme/text';
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A screen that breaks, or whose code cannot be loaded, leaves the others standing. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { isBroken: boolean }> {
  state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  render() {
    if (!this.state.isBroken) return this.props.children;
    return (
      <View style={styles.page}>
        <BodyText_14>{t('Something_Went_Wrong')}</BodyText_14>
        <Pressable role="button" style={styles.button} onPress={restartApp}>
          <BodyText_14B style={styles.link}>{t('try_again')}</BodyText_14B>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: { padding: 16 },
  link: { color: theme.primary },
});
