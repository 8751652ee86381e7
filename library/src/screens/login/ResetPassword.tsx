import closeIcon from '../../../assets/images/close/close.png';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorPassword } from '../../components/forms/KorPassword';
import { useForm } from '../../components/forms/useForm';
import { newPasswordFault } from '../../domain/login/password';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { resetPassword } from '../../services/login/passwords';
import { getAppointment } from '../../state/appointments';
import { FormPage } from '../../components/forms/FormPage';

function ResetForm({ link }: { link: string }) {
  const navigation = useNavigation();

  /**
   * Closes this page first, since its link can't be used again. During a booking, the shopper signs in on the booking
   * page. `from` is 'changepassword' if the password was changed, and 'change' if not.
   */
  function toSignIn(from: 'change' | 'changepassword') {
    navigation.goBack();
    if (getAppointment().appointmentType)
      navigation.navigate('BookAnAppoinment', { hasNewPassword: from === 'changepassword' });
    else navigation.navigate('Login', { from });
  }

  const form = useForm({
    start: { password: '' },
    check: ({ password }) => ({ password: newPasswordFault(password) }),
    async send({ password }) {
      const refusal = await resetPassword(link, password);
      if (refusal) return { password: refusal };
      toSignIn('changepassword');
    },
  });
  return (
    <FormPage
      title={t('change_password')}
      image={closeIcon}
      onPress={() => toSignIn('change')}
      notice={{ message: t('one_time_password'), isvalid: true }}
    >
      <KorPassword
        testID="brsd_resetpassword_changepassword"
        title={t('new_password_forget')}
        {...form.field('password', { isPassword: true })}
      />
      <PrimaryButton testID="submit_button" text={t('submit')} {...form.button} />
    </FormPage>
  );
}

/**
 * Opened by the link of an e-mail, which works once. A newer link opens the same page: it gets a new form, because the shop may
 * have refused the former link.
 */
export default function ResetPassword() {
  const { UserIdToken = '' } = useParams<'ResetPassword'>();
  return <ResetForm key={UserIdToken} link={UserIdToken} />;
}
