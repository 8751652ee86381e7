import { KorStaticPageModal } from 'brisalde/components/blocks/KorStaticPageModal';
import { Icon } from 'brisalde/components/Icon';
import { KorBrandLogo } from 'brisalde/components/headers/KorBrandLogo';
import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { t, type TextKey } from 'brisalde/i18n';
import { useNavigation } from 'brisalde/navigation';
import { showAlert } from 'brisalde/platform/dialogs';
import { report } from 'brisalde/platform/failures';
import { Pressable } from 'brisalde/platform/Pressable';
import { storage } from 'brisalde/platform/storage';
import { requestTracking } from 'brisalde/platform/tracking';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { callDYPageViewEvent } from 'brisalde/services/analytics/personalisation';
import { ScreenNames, useScreenReport } from 'brisalde/services/analytics/screenNames';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { ofHeight, ofWidth } from 'brisalde/theme/sizes';
import { BodyText_14, BodyText_14B, BodyText_18B, Wrapper } from 'brisalde/theme/text';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import bagIcon from '../../../assets/images/bottomnavigation/bag-menu/bag-menu.png';
import tagIcon from '../../../assets/images/tracking/price-tag.png';

const SCREEN = 'App Tracker';

const GAINS: { text: TextKey; picture: number }[] = [
  { text: 'app_tracking_offers', picture: tagIcon },
  {
    text: 'app_tracking_product_recommendations',
    picture: bagIcon,
  },
];

function useTrackingRequest() {
  const navigation = useNavigation();
  useScreenReport(ScreenNames.AppTrackingPage);
  useEffect(() => {
    AnalyticsTracker.trackAppleCustomView(SCREEN);
    callDYPageViewEvent('Privacy Policy', 'OTHER');
  }, []);

  /** Requests the permission and opens the shop, whatever the answer is. */
  return async function proceed() {
    AnalyticsTracker.trackAppleCustomContinue(SCREEN);
    try {
      const isAllowed = (await requestTracking()) === 'authorized';
      await storage.set('isTrack', isAllowed ? '1' : '0').catch(report);
      AnalyticsTracker[isAllowed ? 'trackAppleOptIn' : 'trackAppleOptOut'](SCREEN);
      navigation.navigate('Discover');
    } catch (failure) {
      showAlert('Error', String(failure));
    }
  };
}

/** Explains the purpose of tracking before an iPhone asks for the permission. */
export default function AppTracking() {
  const proceed = useTrackingRequest();
  const [showsPrivacy, setShowsPrivacy] = useState(false);
  return (
    <Wrapper>
      <ScrollView contentContainerStyle={styles.page}>
        <KorBrandLogo />
        <BodyText_18B role="heading" style={styles.title}>
          {t('app_tracking_title')}
        </BodyText_18B>
        <BodyText_14 style={styles.text}>
          {t('app_tracking_choose')}
          <BodyText_14B style={styles.text}>{t('app_tracking_allow_text')}</BodyText_14B>
          {t('app_tracking_message')}
        </BodyText_14>
        <View style={styles.gains}>
          {GAINS.map(({ text, picture }) => (
            <View key={text} style={styles.gain}>
              <View style={styles.disc}>
                <Icon source={picture} style={styles.picture} />
              </View>
              <BodyText_14 style={styles.gainText}>{t(text)}</BodyText_14>
            </View>
          ))}
        </View>
        <PrimaryButton text={t('continue_button')} isActive onPress={proceed} style={styles.proceed} />
        <Pressable role="link" hitSlop={12} onPress={() => setShowsPrivacy(true)}>
          <BodyText_14 allowFontScaling={false} style={styles.privacy}>
            {t('privacy_policy')}
          </BodyText_14>
        </Pressable>
      </ScrollView>
      {showsPrivacy && <KorStaticPageModal URI="privacy-policy" onClose={() => setShowsPrivacy(false)} />}
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: ofWidth(7.5), paddingBottom: ofHeight(4) },
  title: { marginTop: ofHeight(8), textAlign: 'center', color: theme.primary },
  text: { marginTop: ofHeight(2), textAlign: 'center', color: theme.secondary },
  gains: { flexGrow: 1, justifyContent: 'center', gap: ofHeight(5), paddingVertical: ofHeight(5) },
  gain: { alignItems: 'center', gap: 12 },
  disc: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.tertiary,
  },
  picture: { width: 32, height: 32 },
  gainText: { textAlign: 'center', color: theme.secondary },
  proceed: { alignSelf: 'stretch', marginBottom: ofHeight(3) },
  privacy: { textDecorationLine: 'underline', color: theme.primary },
});
