import { StyleSheet } from 'react-native';
import { LoyaltyCard } from '../../components/loyalty/LoyaltyCard';
import { t } from '../../i18n';
import { fontResize } from '../../theme/fonts';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_24 } from '../../theme/text';

/** Announces new features of the programme. */
export const KorOrviNewLaunchBanner = () => (
  <LoyaltyCard style={styles.card}>
    <BodyText_24 style={styles.text}>{t('newlauncesandfestureevents')}</BodyText_24>
  </LoyaltyCard>
);

const styles = StyleSheet.create({
  card: { minHeight: ofWidth(48), marginVertical: ofWidth(6), paddingEnd: ofWidth(10) },
  text: { fontFamily: fontsOrvi.OrviPTSansBold, fontSize: fontResize(26), color: theme.white },
});
