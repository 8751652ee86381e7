import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import appStoreBadge from '../../../assets/images/orvi/logo-app-store/logo-app-store-en.png';
import googlePlayBadge from '../../../assets/images/orvi/logos-google-play/logos-google-play-en.png';
import { i18n, t } from '../../i18n';
import { isRTL } from '../../platform/direction';
import { Image } from '../../platform/Image';
import { openLink } from '../../platform/links';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../state/hooks';
import { getOrviConfig } from '../../state/loyalty/programme';
import { fontsOrvi } from '../../theme/fontsOrvi';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofWidth } from '../../theme/sizes';
import { BodyText_16 } from '../../theme/text';

function Badge({ name, source, link }: { name: string; source: number; link?: string }) {
  return (
    <Pressable
      role="link"
      aria-label={name}
      disabled={!link}
      onPress={() => link && void openLink(link)}
      style={styles.badge}
    >
      <Image source={source} style={styles.image} />
    </Pressable>
  );
}

/** Asks a member to complete the profile in the programme's own app. With `isMargin` it has no margins of its own. */
export function KorOrviAppStoreBanner({ isMargin = false }: { isMargin?: boolean }) {
  const config = useAppSelector(getOrviConfig);
  const isArabic = i18n.locale === 'ar';
  return (
    <View testID="orvi_app_banner" style={[styles.banner, !isMargin && styles.inset]}>
      <LinearGradient
        colors={[theme.orviPointExpireColor, theme.orviPurpleMedium, theme.orviPurpleLight]}
        start={{ x: 1.31, y: -0.2 }}
        end={{ x: 0.45, y: 1.06 }}
        style={styles.card}
      >
        <View style={styles.veil}>
          <BodyText_16 style={styles.text}>{t('download_app_text')}</BodyText_16>
        </View>
      </LinearGradient>
      <View style={styles.badges}>
        <Badge
          name="App Store"
          source={appStoreBadge}
          link={isArabic ? config?.orvi_ios_link_ar : config?.orvi_ios_link}
        />
        <Badge
          name="Google Play"
          source={googlePlayBadge}
          link={isArabic ? config?.orvi_android_link_ar : config?.orvi_android_link}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: ofWidth(3) },
  inset: { marginHorizontal: GUTTER },
  card: { borderRadius: ofWidth(3), overflow: 'hidden' },
  veil: { padding: GUTTER, backgroundColor: 'rgba(255,255,255,0.9)' },
  text: { fontFamily: fontsOrvi.OrviLight, color: theme.orviBlack },
  badges: { flexDirection: isRTL ? 'row-reverse' : 'row', justifyContent: 'center', gap: ofWidth(4) },
  badge: { justifyContent: 'center', minHeight: 44 },
  image: { width: 135, height: 40 },
});
