import { useEffect, useState } from 'react';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { useForm } from '../../components/forms/useForm';
import { emailFault, isEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { useNavigation, useParams } from '../../navigation';
import { isEmailAvailable } from '../../services/login/emailAddresses';
import { sendResetLink } from '../../services/login/passwords';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { BodyText_13 } from '../../theme/text';
import { FormPage } from '../../components/forms/FormPage';
import { styles } from './styles';

function useForgotPassword(first = '') {
  const [isSent, setSent] = useState(false);
  const form = useForm({
    start: { email: first },
    check: ({ email }) => ({ email: emailFault(email) }),
    async send({ email }) {
      if (!(await sendResetLink(email))) return { email: t('user_not_register') };
      setSent(true);
    },
  });

  async function checkEmail() {
    const { email } = form.values;
    if (!isEmail(email)) return;
    const isUnknown = await isEmailAvailable(email).catch(() => false);
    if (isUnknown) form.refuse({ email: t('user_not_register') });
  }
  return { form, isSent, checkEmail };
}

export default function ForgotPassword() {
  useScreenReport(ScreenNames.ForgotPasswordPage);
  useEffect(() => callDYPageViewEvent('Forgot Password', 'OTHER'), []);
  const navigation = useNavigation();
  const { paramName, isFromAppointment, fromPage } = useParams<'ForgotPassword'>();
  const { form, isSent, checkEmail } = useForgotPassword(paramName);
  const email = form.field('email');
  const toBooking = () => navigation.navigate('BookAnAppoinment', { forgot: 'forgot', fromPage });
  return (
    <FormPage
      title={t('forgot_Password')}
      notice={isSent ? { message: t('forgot_Password_msg'), isvalid: true } : undefined}
      onPress={isFromAppointment ? toBooking : undefined}
    >
      {!isSent && (
        <>
          <BodyText_13 style={styles.text}>
            {t('forgot_password_text')}
            {'\n'}
            {t('forgot_second_text')}
          </BodyText_13>
          <KorValidatedTextInput
            testID="register_email"
            type="email"
            title={t('email')}
            {...email}
            onBlur={() => {
              email.onBlur();
              void checkEmail();
            }}
          />
          <PrimaryButton testID="submit_button" text={t('submit')} {...form.button} />
        </>
      )}
    </FormPage>
  );
}
