import { useEffect, useEffectEvent, useState } from 'react';
import { PrimaryButton } from '../../components/buttons/PrimaryButton';
import { KorValidatedTextInput } from '../../components/forms/KorValidatedTextInput';
import { useForm } from '../../components/forms/useForm';
import { emailFault, isUsualEmail } from '../../domain/validation';
import { t } from '../../i18n';
import { orElse } from '../../platform/failures';
import { useParams } from '../../navigation';
import { isEmailAvailable } from '../../services/login/emailAddresses';
import { sendResetLink } from '../../services/login/passwords';
import { callDYPageViewEvent } from '../../services/analytics/personalisation';
import { usePageTrace } from '../../services/analytics/pageTrace';
import { ScreenNames, useScreenReport } from '../../services/analytics/screenNames';
import { BodyText_13 } from '../../theme/text';
import { FormPage } from '../../components/forms/FormPage';
import { styles } from './styles';

const hasNoAccount = async (email: string) =>
  isUsualEmail(email) && (await isEmailAvailable(email).catch(orElse(false)));

function useForgotPassword(initialEmail = '') {
  const [isSent, setSent] = useState(false);
  const [unknownEmail, setUnknownEmail] = useState<string>();
  const form = useForm({
    start: { email: initialEmail },
    check: ({ email }) => ({ email: emailFault(email, isUsualEmail) }),
    async send({ email }) {
      if (await sendResetLink(email)) setSent(true);
      else setUnknownEmail(email);
    },
  });
  const { email } = form.values;

  const checkEmail = () =>
    hasNoAccount(email).then((isUnknown) => {
      if (isUnknown) setUnknownEmail(email);
    });
  const checkInitialEmail = useEffectEvent(checkEmail);
  useEffect(() => void checkInitialEmail(), []);

  const field = form.field('email', { onLeave: checkEmail });
  // Shown as an error, but the form can still be sent.
  const isUnknown = email === unknownEmail;
  return {
    isSent,
    button: form.button,
    email: isUnknown ? { ...field, isValid: false, error: t('user_not_register') } : field,
  };
}

export default function ForgotPassword() {
  useScreenReport(ScreenNames.ForgotPasswordPage);
  usePageTrace('ForgotPasswordPage', true);
  useEffect(() => callDYPageViewEvent('Forgot Password', 'OTHER'), []);
  const { paramName } = useParams<'ForgotPassword'>();
  const { isSent, email, button } = useForgotPassword(paramName);
  return (
    <FormPage
      title={t('forgot_Password')}
      notice={isSent ? { message: t('forgot_Password_msg'), isvalid: true } : undefined}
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
            autoFocus
            {...email}
          />
          <PrimaryButton testID="submit_button" text={t('submit')} {...button} />
        </>
      )}
    </FormPage>
  );
}
