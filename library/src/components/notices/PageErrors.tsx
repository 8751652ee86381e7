import { StyleSheet, View } from 'react-native';
import plugIcon from '../../../assets/images/plug/plug.png';
import { t } from '../../i18n';
import { useNavigation } from '../../navigation';
import { showToast } from '../../platform/toast';
import { lightTheme as theme } from '../../theme/palettes';
import { ofWidth } from '../../theme/sizes';
import { BodyText_12, BodyText_13B, BodyText_14, BodyText_16, BodyText_18 } from '../../theme/text';
import { KorBrandLogo } from '../headers/KorBrandLogo';
import { Icon } from '../Icon';
import { maintenanceTexts } from './maintenanceTexts';
import { PrimaryButton } from '../buttons/PrimaryButton';

export function Offline() {
  return (
    <View style={styles.page}>
      <View style={styles.disc}>
        <Icon source={plugIcon} style={styles.plug} />
      </View>
      <BodyText_13B role="heading" style={[styles.text, styles.heading]}>
        {t('offline_message')}
      </BodyText_13B>
      <BodyText_14 testID="brsd_korconnectionctatus_alertmsg" style={styles.text}>
        {t('offline_message_details')}
      </BodyText_14>
      <PrimaryButton
        testID="Tryagain"
        text={t('try_again')}
        isActive
        onPress={() => showToast(t('offline_message_toast'))}
        style={styles.tryAgain}
      />
    </View>
  );
}

export function NotFound() {
  const { goBack } = useNavigation();
  return (
    <View style={styles.page}>
      <BodyText_16 role="heading" style={styles.text}>
        {t('page_notfound_tittle')}
      </BodyText_16>
      <BodyText_14 style={styles.text}>{t('page_notfound_message')}</BodyText_14>
      <BodyText_12 style={[styles.text, styles.details]}>{t('page_notfound_message_details')}</BodyText_12>
      <PrimaryButton
        testID="backtoPrevios"
        text={t('backto_previous')}
        isActive
        onPress={goBack}
        style={styles.goBack}
      />
    </View>
  );
}

/** Shown in both languages, whatever the language of the app is. */
export function UnderMaintenance() {
  return (
    <View testID="brsd_maintenance_genericerrorinfo_text" style={styles.page}>
      <KorBrandLogo />
      <View role="heading">
        <BodyText_18 style={styles.black}>سنعود بعد قليل</BodyText_18>
        <BodyText_18 style={styles.black}>We will be back soon</BodyText_18>
      </View>
      <View>
        <BodyText_14 style={styles.black}>
          نحن نقوم بإجراء بعض التعديلات و الصيانة الدورية الضرورية للموقع
        </BodyText_14>
        <BodyText_14 style={styles.black}>
          We are currently performing scheduled maintenance on our website.
        </BodyText_14>
      </View>
      <View>
        <BodyText_14 style={styles.black}>{maintenanceTexts.thanks}</BodyText_14>
        <BodyText_14 style={styles.black}>
          Thank you for your patience while we make these changes.
        </BodyText_14>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingHorizontal: ofWidth(7) },
  disc: { borderRadius: ofWidth(15), overflow: 'hidden', backgroundColor: theme.light_blue },
  plug: { width: ofWidth(30), height: ofWidth(30) },
  text: { textAlign: 'center', color: theme.subheader },
  heading: { color: theme.primary },
  details: { color: theme.grey },
  black: { textAlign: 'center', color: theme.black },
  tryAgain: { width: ofWidth(65) },
  goBack: { width: ofWidth(86) },
});
