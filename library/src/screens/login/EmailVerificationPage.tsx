import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPrimaryHeader } from '../../components/headers/KorPrimaryHeader';
import { t } from '../../i18n';
import { useNavigation, useParams, useRouteName } from '../../navigation';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';
import { lineFor } from '../../theme/fonts';
import { lightTheme as theme } from '../../theme/palettes';
import { GUTTER, ofHeight } from '../../theme/sizes';
import { BodyText_14, Wrapper } from '../../theme/text';

/** Asks a new customer to open the link of the confirmation e-mail. */
export default function EmailVerificationPage() {
  const navigation = useNavigation();
  const { email, ...origin } = useParams<'EmailVerificationPage'>();
  const isGuest = useAppSelector(isGuestUser);
  useEffect(() => {
    if (!isGuest) navigation.navigate('Myaccount');
  }, [isGuest, navigation]);

  const isForAppointment = useRouteName() === 'BookingEmailVerificationPage';
  const signIn = () =>
    isForAppointment ? navigation.navigate('BookAnAppoinment') : navigation.navigate('Login', { ...origin });
  return (
    <Wrapper>
      <KorPrimaryHeader label={t('email_req')} />
      <View style={styles.texts}>
        <BodyText_14 testID="brsd_textcontenttop_you_are_done" style={styles.text}>
          {t('you_are_done')}
        </BodyText_14>
        <BodyText_14 testID="brsd_textcontenttop_we_have_sent" style={styles.text}>
          {t('we_have_sent')} <BodyText_14 style={styles.email}>{email}</BodyText_14>
        </BodyText_14>
        <BodyText_14 testID="brsd_textcontenttop_click_on_email" style={styles.text}>
          {t('click_on_email')}
        </BodyText_14>
        <BodyText_14 testID="brsd_textcontenttop_final_step" style={styles.text}>
          {t('final_step')}
        </BodyText_14>
      </View>
      <View style={styles.buttons}>
        <PrimaryButton testID="qxn_sign_in_button" isActive text={t('sign_in_button')} onPress={signIn} />
        <PrimaryButton
          testID="qxn_hone_button"
          text={t('continue_shopping')}
          onPress={() => navigation.navigate('Discover')}
        />
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, justifyContent: 'center', gap: ofHeight(3), marginHorizontal: '12.5%' },
  text: { textAlign: 'center', lineHeight: lineFor(14, ofHeight(2.8)), color: theme.black },
  email: { color: theme.primary },
  buttons: { gap: ofHeight(2), marginHorizontal: GUTTER, marginBottom: ofHeight(3) },
});
