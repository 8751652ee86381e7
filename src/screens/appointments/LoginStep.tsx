import { PrimaryButton } from 'brisalde/components/buttons/PrimaryButton';
import { KorClickableText } from 'brisalde/components/buttons/KorClickableText';
import { KorSeparator } from 'brisalde/components/forms/KorSeparator';
import { RegistrationForm } from 'brisalde/components/login/RegistrationForm';
import { SignInForm } from 'brisalde/components/login/SignInForm';
import { t, type TextKey } from 'brisalde/i18n';
import { AnalyticsTracker } from 'brisalde/services/analytics/tracker';
import { getAppointment } from 'brisalde/state/appointments';
import { useAppSelector } from 'brisalde/state/hooks';
import { lightTheme as theme } from 'brisalde/theme/palettes';
import { GUTTER, ofHeight } from 'brisalde/theme/sizes';
import { BodyText_12, BodyText_14B } from 'brisalde/theme/text';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Koryouhavechosen } from './Koryouhavechosen';
import type { StepProps } from './step';

const Reason = ({ title, text }: Record<'title' | 'text', TextKey>) => (
  <View>
    <BodyText_14B role="heading" style={styles.title}>
      {t(title)}
    </BodyText_14B>
    <BodyText_12 style={styles.text}>{t(text).trim()}</BodyText_12>
  </View>
);

/** The shopper signs in, registers, or goes on as a guest. */
export default function LoginStep({ login, next, open }: StepProps) {
  const appointment = useAppSelector(getAppointment);
  const { form, openForm, signIn, registration } = login;
  // A shopper who returns to this step sees the choice again, not the form.
  useEffect(() => () => openForm(undefined), [openForm]);
  if (form === 'signIn') {
    return <SignInForm {...signIn} onRegister={() => openForm('registration')} />;
  }
  if (form === 'registration') {
    return (
      <RegistrationForm {...registration}>
        <KorClickableText label={t('back_to_sign_in')} onPress={() => openForm('signIn')} underLine />
      </RegistrationForm>
    );
  }

  function goOnAsGuest() {
    AnalyticsTracker.trackAppointmentProcess('Appointment Login', 'Appointment');
    next();
  }
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Reason title="appointment_have_account" text="appointment_login" />
      <PrimaryButton
        testID="brand_sign_in_button"
        isActive
        text={t('sign_in_button')}
        onPress={() => openForm('signIn')}
      />
      <Reason title="appointment_dont" text="appointment_signup" />
      <PrimaryButton
        testID="register_button"
        text={t('create_a_new_account')}
        onPress={() => openForm('registration')}
      />
      <KorSeparator label={t('or')} />
      <PrimaryButton
        testID="continue_as_guest"
        text={t('continue_as_guest')}
        onPress={goOnAsGuest}
        style={styles.guest}
      />
      <Koryouhavechosen label={t('you_have_chosen')} appointment={appointment} onEdit={open} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: ofHeight(2), padding: GUTTER, paddingTop: ofHeight(1) },
  title: { textAlign: 'center', color: theme.primary },
  text: { textAlign: 'center', color: theme.subheader },
  guest: { borderColor: theme.light_blue, backgroundColor: theme.light_blue },
});
