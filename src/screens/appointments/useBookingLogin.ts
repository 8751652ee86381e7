import { useRegistration } from 'brisalde/components/login/useRegistration';
import { useSignIn } from 'brisalde/components/login/useSignIn';
import { t } from 'brisalde/i18n';
import { useNavigation, useParams } from 'brisalde/navigation';
import { useState } from 'react';

/**
 * The sign-in and the registration of a shopper who books an appointment. Both belong to the whole booking, so that the
 * forms stay filled while another step or page is open.
 */
export function useBookingLogin(goOn: () => void) {
  const navigation = useNavigation();
  const params = useParams<'BookAnAppoinment'>();
  const [form, openForm] = useState<'signIn' | 'registration'>();

  const signIn = useSignIn({
    from: 'Appointment',
    params,
    firstNotice: params.hasNewPassword ? { message: t('password_changed'), isvalid: true } : undefined,
    refusesUnknownEmail: true,
    onSignedIn,
  });
  const registration = useRegistration({
    from: 'Appointment',
    onRegistered(email) {
      signIn.form.clear(); // It may still say that this e-mail address has no account.
      openForm('signIn');
      navigation.navigate('BookingEmailVerificationPage', { email });
    },
    onSignedIn,
  });
  function clear() {
    signIn.form.clear();
    registration.form.clear();
  }
  function onSignedIn() {
    clear();
    goOn();
  }
  return { form, openForm, clear, signIn, registration };
}
