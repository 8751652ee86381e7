import { StatusBar } from 'react-native';
import { KorClickableText } from '../../components/buttons/KorClickableText';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { t } from '../../i18n';
import { useParams } from '../../navigation';
import { closeApp } from '../../platform/backButton';
import { useDarkScheme } from '../../platform/colourScheme';
import { Image } from '../../platform/Image';
import { openLink } from '../../platform/links';
import { showToast } from '../../platform/toast';
import { fontResize } from '../../theme/fonts';
import { logos } from '../../theme/logos';
import { darkTheme, lightTheme } from '../../theme/palettes';
import { ofHeight, ofWidth } from '../../theme/sizes';
import { styleSet } from '../../theme/styleSets';
import { BodyText_14, BodyText_18B, Wrapper } from '../../theme/text';

async function update(storeLink = '') {
  if (await openLink(storeLink)) closeApp();
  else showToast(t('something_went_wrong'));
}

/** Asks the shopper to update the app. It follows the phone's dark mode. */
export default function ForceUpdate() {
  const { forceUpdateMessage, storeLink, isOptional } = useParams<'ForceUpdate'>();
  const isDark = useDarkScheme();
  const theme = isDark ? darkTheme : lightTheme;
  return (
    <Wrapper colour={theme.app_background} style={styles.page}>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <Image source={isDark ? logos.dark : logos.light} style={styles.logo} />
      <BodyText_18B role="heading" style={[styles.text, { color: theme.primary }]}>
        {t('forceupdate_text1')}
      </BodyText_18B>
      <BodyText_14 style={[styles.text, styles.message, { color: theme.secondary }]}>
        {forceUpdateMessage}
      </BodyText_14>
      <PrimaryButton
        isActive
        text={t('forceupdate_text3')}
        onPress={() => void update(storeLink)}
        style={styles.update}
        textStyle={styles.updateText}
      />
      {isOptional && (
        <KorClickableText
          to={{ route: 'Discover' }}
          label={t('forceupdate_text4')}
          style={{ color: theme.text2 }}
        />
      )}
    </Wrapper>
  );
}

const styles = styleSet('ForceUpdateStyle', {
  page: { alignItems: 'center', paddingTop: ofHeight(15) },
  logo: { width: ofWidth(45), height: ofWidth(23), marginBottom: ofHeight(3) },
  text: { textAlign: 'center', marginHorizontal: ofWidth(8) },
  message: { marginTop: 12, marginHorizontal: ofWidth(16), lineHeight: 23 },
  update: { width: ofWidth(60), marginTop: ofHeight(10), marginBottom: 24 },
  updateText: { fontSize: fontResize(16) },
});
