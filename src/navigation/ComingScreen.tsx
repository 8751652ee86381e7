import { KorPrimaryHeader } from 'brisalde/components/headers/KorPrimaryHeader';
import { t } from 'brisalde/i18n';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER } from 'brisalde/theme/sizes';
import { BodyText_20, Wrapper } from 'brisalde/theme/text';
import { StyleSheet } from 'react-native';

/** Replaces the screens that are not built yet. */
export const ComingScreen = () => (
  <Wrapper>
    <KorPrimaryHeader back label="" />
    <BodyText_20 role="heading" style={styles.notice}>
      {t('opens_soon')}
    </BodyText_20>
  </Wrapper>
);

const styles = StyleSheet.create({
  notice: { padding: GUTTER, textAlign: 'center', color: theme.primary },
});
