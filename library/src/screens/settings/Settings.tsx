import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { KorRowToggle } from '../../components/rows/KorRowToggle';
import { i18n, t, type TextKey } from '../../i18n';
import { useNavigation } from '../../navigation';
import { showAlert } from '../../platform/dialogs';
import { openNotificationSettings } from '../../platform/notifications';
import { hasPhoneFunctions } from '../../platform/standIns';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { checkPushPermission } from '../../services/app/pushPermission';
import { pageVisit, ScreenNames } from '../../services/analytics/screenNames';
import { signOut } from '../../services/login/signOut';
import { useAppSelector } from '../../state/hooks';
import { ofHeight } from '../../theme/sizes';
import { Wrapper } from '../../theme/text';
import { BiometricSwitch } from './BiometricSwitch';
import { KorSettingRows } from './KorSettingRows';
import { Section } from './Section';
import { useOnAppForeground } from './useOnAppForeground';
import { getActiveConfig, getEnv } from '../../state/app';
import { getMarketConfig } from '../../state/market';
import { getSelectedMarket, hasPushPermission } from '../../state/selection';
import { hasUserToken } from '../../state/login';

const checkPermission = () => void checkPushPermission();

/** Shows the phone's notification permission, which can only be changed in the phone's settings. */
function PushSwitch() {
  const isAllowed = useAppSelector(hasPushPermission);
  useOnAppForeground(checkPermission);
  return (
    <Section testID="brsd_setting_kortitletext_text" title={t('push_notification')}>
      <KorRowToggle
        testID="brsd_setting_korrowtoggle"
        fromSettings
        label={t('news_update')}
        bioEnable={isAllowed}
        togglePress={() => void openNotificationSettings()}
      />
    </Section>
  );
}

/** The markets with translated names. Others use the name from their configuration. */
const MARKET_NAMES: Partial<Record<string, TextKey>> = {
  are: 'unted_arab_emirates_comingsoon',
  kwt: 'kuwait',
  sau: 'kingdon_of_saudi_arabia_coming_soon',
  bhr: 'bahrain',
  qat: 'qatar',
};

function Region() {
  const navigation = useNavigation();
  const code = useAppSelector(getSelectedMarket);
  const country = useAppSelector(getMarketConfig)?.country;
  const name = MARKET_NAMES[code];
  return (
    <Section testID="brsd_regional_settings" title={t('regional_settings')}>
      <KorSettingRows
        testID="brsd_setting_korsettingrows"
        rowText={t('change_region_language')}
        settingText={`${name ? t(name).trim() : (country?.[i18n.locale] ?? '')} / ${t('lang_type')}`}
        onPress={() => navigation.navigate('SelectionPage', { isSelectionPage: true })}
      />
    </Section>
  );
}

/** Links for the shop's staff. */
function Tools() {
  const navigation = useNavigation();
  const environment = useAppSelector(getEnv);
  if (environment === 'prod' || environment === 'preprod') return null;
  return (
    <>
      <Section testID="brsd_Environment Switcher" title="Environment Switcher">
        <KorSettingRows
          testID="brsd_Environment Switcher_1"
          rowText="Environment Switch"
          onPress={() => navigation.navigate('EnvSwitch')}
        />
      </Section>
      <Section testID="brsd_Crash_Test" title="Crash Test">
        <KorSettingRows
          testID="brsd_Crash_app"
          rowText="Crash the app"
          onPress={() => {
            throw new Error('Crash test');
          }}
        />
      </Section>
    </>
  );
}

function SignOut() {
  const navigation = useNavigation();
  const canSignOut = useAppSelector(hasUserToken);
  if (!canSignOut) return null;
  const leave = () => {
    navigation.navigate('Myaccount');
    signOut({ byShopper: true });
  };
  const ask = () =>
    showAlert(
      t('sign_out'),
      t('are_you_sure_do_you_want_logout'),
      [
        { text: t('cancel'), style: 'cancel' },
        { text: t('sign_out'), onPress: leave },
      ],
      { cancelable: false },
    );
  return (
    <View style={styles.signOut}>
      <KorSettingRows testID="brsd_sign_out" rowText={t('sign_out')} onPress={ask} />
    </View>
  );
}

export default function Settings() {
  const version = useAppSelector(getActiveConfig)?.app.version;
  useEffect(() => {
    pageVisit(ScreenNames.AppSettingPage);
    callDYPageViewEvent('App Setting', 'OTHER');
  }, []);
  return (
    <Wrapper>
      <KorPrimaryHeader back label={t('app_settings')} />
      <ScrollView contentContainerStyle={styles.page}>
        {hasPhoneFunctions() && <PushSwitch />}
        <Region />
        <Tools />
        <BiometricSwitch />
        <SignOut />
        <Section title={t('version')}>
          <KorSettingRows testID="brsd_version" rowText={version ?? ''} />
        </Section>
      </ScrollView>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: ofHeight(3) },
  signOut: { marginTop: ofHeight(3) },
});
